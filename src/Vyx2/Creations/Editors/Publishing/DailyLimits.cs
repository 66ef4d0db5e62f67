using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Says how many creations the player may still publish today.</summary>
internal static class DailyLimits
{
    /// <summary>Null where there is no limit.</summary>
    /// <param name="limits">What the store says.</param>
    /// <param name="first">The key for a player who has published nothing today.</param>
    /// <param name="next">The key for one who may publish more.</param>
    /// <param name="last">The key for one who may not.</param>
    public static string? Describe(UGCDailyLimitsData limits, string first, string next, string last)
    {
        if (limits.Unlimited)
            return null;
        if (limits.Remaining <= 0)
            return Managers.LocalizationManager.Translate(last);
        return limits.Used != 0
            ? Managers.LocalizationManager.Translate(next, [limits.Remaining])
            : Managers.LocalizationManager.Translate(first, [limits.Limit]);
    }
}

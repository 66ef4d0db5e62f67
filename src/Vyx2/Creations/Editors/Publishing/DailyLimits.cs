using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Describes how many creations the player may still publish today.</summary>
internal static class DailyLimits
{
    /// <summary>Returns null if there is no limit.</summary>
    /// <param name="limits">The limits that the store has sent.</param>
    /// <param name="first">The text's key if the player has published nothing today.</param>
    /// <param name="next">The text's key if he has published something and may publish more.</param>
    /// <param name="last">The text's key if he may publish no more.</param>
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

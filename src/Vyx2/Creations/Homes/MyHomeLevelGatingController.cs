/*
 * Lets a player choose a first home from a fixed level on, while his profile says he has none.
 */
using Vyx2.Account;
using Zephra.Rewards;

namespace Vyx2.Creations;

/// <summary>Says when a player gets a home.</summary>
public static class MyHomeLevelGatingController
{
    public const int FirstHomeLevel = 4;

    /// <summary>
    /// Missing experience data counts as not reached.
    /// </summary>
    public static bool HasReachedFirstHomeLevel() => DataModels.Get<Experience>().ExperienceData?.Level >= FirstHomeLevel;

    public static bool MyProfileCanSelectFirstHome() => MyProfile.Instance.Attributes is { HasMyHome: false } && HasReachedFirstHomeLevel();
}

using Vyx2.Account;

namespace Vyx2.Rooms;

/// <summary>Stores in the player's profile that he has played before, so that it is known on all his devices.</summary>
public static class FirstTimeLoginHandler
{
    public const int WelcomePopupVersion = 1;

    public static bool HasShownWelcomePopupBefore() => MyProfile.Instance.Attributes?.WelcomeVersion == WelcomePopupVersion;

    public static bool IsFirstTimeLogin() => !HasShownWelcomePopupBefore();

    public static void SaveSeenWelcomePopup()
    {
        if (MyProfile.Instance.Attributes?.SetWelcomeVersion(WelcomePopupVersion) == true)
            MyProfile.Instance.SaveProfileAttributes();
    }

    public static void RegisterFirstTimeLogin() => SaveSeenWelcomePopup();
}

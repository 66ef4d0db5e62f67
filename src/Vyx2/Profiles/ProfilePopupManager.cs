namespace Vyx2.Profiles;

/// <summary>Shows players in a popup.</summary>
public static class ProfilePopupManager
{
    public static void ShowLoggedInUsersProfile() => throw new NotImplementedException();
}

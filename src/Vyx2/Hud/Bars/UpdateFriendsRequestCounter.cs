namespace Vyx2.Hud;

/// <summary>Has the top of the main screen count the friend requests again, where it is open.</summary>
public static class UpdateFriendsRequestCounter
{
    public static void Execute() => MainUiTop.Instance?.CheckFriendsRequestNotifications(CancellationToken.None);
}

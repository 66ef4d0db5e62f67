namespace Vyx2.Hud;

/// <summary>Updates the number of friend requests in the bar at the top of the main screen, if that is open.</summary>
public static class UpdateFriendsRequestCounter
{
    public static void Execute() => MainUiTop.Instance?.CheckFriendsRequestNotifications(CancellationToken.None);
}

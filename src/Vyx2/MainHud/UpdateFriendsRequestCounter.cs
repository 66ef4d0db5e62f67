namespace Vyx2.MainHud;

/// <summary>Has the top of the main screen count the friend requests again, where it is open.</summary>
public static class UpdateFriendsRequestCounter
{
    private const string MainUiTopID = "357d9a87-828e-46e5-9fa4-3dab7e8f73c1";

    public static void Execute() => Managers.UIManager.GetFirstInstanceOf<MainUiTop>(MainUiTopID)?.CheckFriendsRequestNotifications(CancellationToken.None);
}

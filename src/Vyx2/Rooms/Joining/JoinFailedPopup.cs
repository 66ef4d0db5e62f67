using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The popup over the loading screen when no room could be entered. It opens again after each failed attempt.</summary>
public static class JoinFailedPopup
{
    private const double LongestSceneChange = 5;

    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());

    /// <param name="retry">Runs when the player tries again.</param>
    /// <param name="token">Cancels the wait for a running scene change.</param>
    public static async Task Open(Func<Task> retry, CancellationToken token)
    {
        // A scene change that is still running would close the popup again.
        var deadline = App.Clock.RealTime + LongestSceneChange;
        await App.Loop.Until(() => !Managers.SceneManager.IsChanging || App.Clock.RealTime > deadline, token);
        ConnectionErrorPopup.Close();
        Popup.Value.Open(
            GenericPopupBuilder.Create()
                .WithHeader("VYX2_SOMETHINGWENTWRONG")
                .WithBody("Code: 3812")
                .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => retry().Detach("A room was not joined"))
                .Build(),
            nameof(UIConfig.FixedLayers.Critical));
    }

    public static void Close() => Popup.Value.Close();
}

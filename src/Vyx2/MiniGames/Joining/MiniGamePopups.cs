using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The messages for players who could not join a game.</summary>
public static class MiniGamePopups
{
    private const double LongestSceneChange = 10;

    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());

    /// <summary>Offers to try again after a server has refused the player.</summary>
    /// <param name="code">An error code by which the support team recognises the game.</param>
    /// <param name="game">The game that the player wanted to join.</param>
    public static void OfferRetry(int code, MiniGameType game) => Open(nameof(UIConfig.FixedLayers.Critical), popup => popup
        .WithHeader("VYX2_SOMETHINGWENTWRONG")
        .WithBody($"Code: {code}")
        .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.MiniGames, new MiniGamePayload(game)))));

    /// <summary>Tells the player that the game could not start, and takes him back to a room.</summary>
    /// <param name="requester">The name of the calling class, for the log.</param>
    public static void OfferWayBack(string requester) => Open(nameof(UIConfig.FixedLayers.Front), popup => popup
        .WithHeader("ZEP_ERROR_TITLE")
        .WithBody("ZEP_GENERIC_LOGIN_ERROR")
        .WithAcceptButton("OK", _ => EventBus.Instance.Publish(new GoToLastChatroomEvent(requester))));

    /// <summary>Opens a popup. Waits until a running change of scene has ended, because that would close the popup.</summary>
    private static async void Open(string layer, Action<GenericPopupBuilder> write)
    {
        var deadline = App.Clock.RealTime + LongestSceneChange;
        await App.Loop.Until(() => !Managers.SceneManager.IsChanging || App.Clock.RealTime > deadline);
        var popup = GenericPopupBuilder.Create();
        write(popup);
        Popup.Value.Open(popup.Build(), layer);
    }
}

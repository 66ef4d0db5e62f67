using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>What players are told when a game does not take place.</summary>
public static class MiniGamePopups
{
    private const double LongestSceneChange = 10;

    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());

    /// <summary>Offers to try again, where a server has refused the player.</summary>
    /// <param name="code">Tells the helpline which game it was.</param>
    /// <param name="game">What he wanted to play.</param>
    public static void OfferRetry(int code, MiniGameType game) => Open(nameof(UIConfig.FixedLayers.Critical), popup => popup
        .WithHeader("VYX2_SOMETHINGWENTWRONG")
        .WithBody($"Code: {code}")
        .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.MiniGames, new MiniGamePayload(game)))));

    /// <summary>Leads back to the rooms, from a game that could not begin.</summary>
    /// <param name="requester">Who says so, for the log.</param>
    public static void OfferWayBack(string requester) => Open(nameof(UIConfig.FixedLayers.Front), popup => popup
        .WithHeader("ZEP_ERROR_TITLE")
        .WithBody("ZEP_GENERIC_LOGIN_ERROR")
        .WithAcceptButton("OK", _ => EventBus.Instance.Publish(new GoToLastChatroomEvent(requester))));

    /// <summary>Waits for the end of a change of scene, which would take the popup away again.</summary>
    private static async void Open(string layer, Action<GenericPopupBuilder> write)
    {
        var deadline = App.Clock.RealTime + LongestSceneChange;
        await App.Loop.Until(() => !Managers.SceneManager.IsChanging || App.Clock.RealTime > deadline);
        var popup = GenericPopupBuilder.Create();
        write(popup);
        Popup.Value.Open(popup.Build(), layer);
    }
}

using Vyx2.Startup;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Offers a player whom a server has refused to try again.</summary>
public static class MiniGameRetryPopup
{
    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());

    /// <param name="code">Tells the helpline which game it was.</param>
    /// <param name="game">What the player wanted to play.</param>
    public static void Open(int code, OpenFeatureEventType game) => MiniGamePopups.OpenOnStage(
        Popup.Value,
        GenericPopupBuilder.Create()
            .WithHeader("VYX2_SOMETHINGWENTWRONG")
            .WithBody($"Code: {code}")
            .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => EventBus.Instance.Publish(new OpenFeatureEvent(game)))
            .Build(),
        nameof(UIConfig.FixedLayers.Critical));
}

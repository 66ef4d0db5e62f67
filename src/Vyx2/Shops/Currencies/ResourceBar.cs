/*
 * Keeps two text fields in step with the wallet for as long as the bar exists. OnAwake subscribes
 * UpdateResources to the wallet's change event, and OnDestroyed takes it off again. The buttons
 * open nothing themselves: they publish an event that asks for the matching feature.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows the balances of both currencies. Its buttons explain how to get more.</summary>
public sealed class ResourceBar : ZephraBehaviour
{
    /// <summary>
    /// The authored parts are optional. A layout without one of these texts or buttons works, as
    /// each use skips a missing part.
    /// </summary>
    [Authored]
    private TextGraphic? GlintCoinsTextfield { get; set; }

    [Authored]
    private TextGraphic? DiamondsTextfield { get; set; }

    [Authored]
    private Button? OpenHowToEarnGlintCoinsButton { get; set; }

    [Authored]
    private Button? OpenHowToEarnDiamondsButton { get; set; }

    public void UpdateResources(Wallet wallet)
    {
        GlintCoinsTextfield.OrNull()?.SetText(FormattingUtility.GetFormattedNumber(wallet.GetAmount("soft")));
        DiamondsTextfield.OrNull()?.SetText(FormattingUtility.GetFormattedNumber(wallet.GetAmount("hard")));
    }

    public void OpenHowToEarnGlintCoinsPopup() => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.HowToEarnGlintCoins));

    public void OpenHowToEarnDiamondsPopup() => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.HowToEarnDiamonds));

    protected override void OnAwake()
    {
        base.OnAwake();
        OpenHowToEarnGlintCoinsButton.OrNull()?.Clicked.Add(OpenHowToEarnGlintCoinsPopup);
        OpenHowToEarnDiamondsButton.OrNull()?.Clicked.Add(OpenHowToEarnDiamondsPopup);
        var wallet = DataModels.Get<Wallet>();
        wallet.OnWalletValueChange += UpdateResources;
        // The event reports later changes, so the balances at the start have to be drawn by hand.
        UpdateResources(wallet);
    }

    protected override void OnDestroyed()
    {
        // The wallet may be gone before the bar is, and then there is nothing to unsubscribe from.
        if (DataModels.TryGet<Wallet>(out var wallet))
            wallet.OnWalletValueChange -= UpdateResources;
        base.OnDestroyed();
    }
}

/*
 * Shows an offer to swap one currency for a seasonal one. Open loads the template and then assigns
 * a view model with the currencies and the wanted amount, which leads to OnViewModelSet, where
 * texts, icons and the exchange button are bound to it. Amounts and the exchange itself come from
 * the view model; this class only displays them and handles closing.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Quests;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class ExchangeCurrencyView : ViewModelView<ExchangeCurrencyViewModel>
{
    public const string Address = "ui_generic_purchase_popup";

    [Authored]
    private Button ExchangeButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Image BigImage { get; set; } = null!;

    [Authored]
    private Image FromCurrencyIcon { get; set; } = null!;

    [Authored]
    private Image FromCurrencyIconCopy { get; set; } = null!;

    [Authored]
    private ZephraImage ToCurrencyIcon { get; set; } = null!;

    [Authored]
    private TextGraphic PayingCurrencyText { get; set; } = null!;

    [Authored]
    private TextGraphic ReceivingCurrencyText { get; set; } = null!;

    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    [Authored]
    private TemplateLocalize Description { get; set; } = null!;

    [Authored]
    private Sprite SoftCurrencyIcon { get; set; } = null!;

    [Authored]
    private Sprite HardCurrencyIcon { get; set; } = null!;

    /// <summary>Offers at least the wanted amount of a seasonal currency for diamonds.</summary>
    public static async Task Open(string currency, int wantedAmount, CancellationToken token)
    {
        var view = await Managers.ViewManager.OpenTemplateAsync<ExchangeCurrencyView>(Address, nameof(UIConfig.FixedLayers.Back), token);
        // The view can be null after loading, in which case the assignment is skipped and no view
        // model is created.
        view?.ViewModel = ViewModelFactory.Create<ExchangeCurrencyViewModel>().WithContext(Currencies.Hard, currency, wantedAmount);
    }

    protected override void OnCreated()
    {
        CloseButton.Clicked.Add(Close);
        // Without OverlaySettings on the object, only the close button closes the popup.
        this.Get<OverlaySettings>()?.OverlayClicked += Close;
    }

    protected override void OnViewModelSet()
    {
        // The view model is taken as present here and in the handlers below, so the bindings must
        // not run before one is set.
        var model = ViewModel!;
        Bind(nameof(model.AmountToReceive)).To(() => ReceivingCurrencyText.Text = $"{model.AmountToReceive}");
        Bind(nameof(model.AmountToPay)).To(() => PayingCurrencyText.Text = $"{model.AmountToPay}");
        Bind(nameof(model.FromCurrency)).To(ShowPaidCurrency);
        Bind(nameof(model.SeasonalCurrencyDefinition)).To(ShowSeason);
        Bind(ExchangeButton).To(model.ExchangeCommand);
    }

    private void ShowPaidCurrency()
    {
        // Both icons get the same sprite. Open passes Currencies.Hard, so they show
        // HardCurrencyIcon; a currency other than these two leaves the sprites as they are.
        if (ViewModel!.FromCurrency is Currencies.Soft or Currencies.Hard)
            FromCurrencyIcon.Sprite = FromCurrencyIconCopy.Sprite = ViewModel.FromCurrency == Currencies.Soft ? SoftCurrencyIcon : HardCurrencyIcon;
    }

    private void ShowSeason()
    {
        // While no season definition is known, the title, description and images of the template
        // stay. Once there is one, they are all replaced together, so the popup does not mix two
        // seasons.
        if (ViewModel!.SeasonalCurrencyDefinition is not { } season)
            return;

        StylerUtility.ApplyStyleToImage(ToCurrencyIcon, season.ShopRendererIconStyle?.Data);
        BigImage.Sprite = season.PileOfCurrency;
        Title.Key = season.ExchangeLocaleTitleKey;
        Description.Key = season.ExchangeLocaleDescKey;
    }
}

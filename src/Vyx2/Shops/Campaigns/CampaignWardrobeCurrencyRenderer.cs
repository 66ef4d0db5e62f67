/*
 * Fills one currency cell from a currency name, an amount and a sale. SetModel writes the amounts
 * first and then looks up the icon and label in the styles set up in the prefab, so an unknown
 * currency still shows its number. Clicks are passed on through ClickedRenderer.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the amount of a currency that comes with a package. During a sale, the smaller usual amount is shown struck through.</summary>
public sealed class CampaignWardrobeCurrencyRenderer : Component
{
    public event Action? ClickedRenderer;

    [Authored]
    private Button MainButton { get; set; } = null!;

    [Authored]
    private ZephraImage CurrencyIcon { get; set; } = null!;

    [Authored]
    private TextGraphic CurrencyAmount { get; set; } = null!;

    [Authored]
    private TextGraphic StrikedCurrencyAmount { get; set; } = null!;

    [Authored]
    private TemplateLocalize CurrencyLabel { get; set; } = null!;

    [Authored]
    private CurrencyData[] CurrencyStyles { get; set; } = [];

    public void SetModel(string currency, int amount, Sale sale)
    {
        // Null marks a currency that has no usual amount in the sale; it is logged and its
        // struck-through text stays hidden.
        int? usual = currency switch
        {
            Currencies.Soft => sale.OriginalSoftCurrency,
            Currencies.Hard => sale.OriginalHardCurrency,
            _ => null,
        };
        if (usual is null)
            Log.Warning($"[DEV!] Currency not supported: {currency} pls setup in the prefab");

        // A usual 300 beside an amount of 500 is shown in a resources sale; equal amounts or
        // another kind of sale hide it.
        StrikedCurrencyAmount.SceneObject.SetActive(usual is not null && usual != amount && sale.SaleType.HasFlag(SaleType.ResourcesSale));
        StrikedCurrencyAmount.Text = FormattingUtility.GetFormattedNumber(usual ?? 0);
        CurrencyAmount.Text = FormattingUtility.GetFormattedNumber(amount);
        if (Array.Find(CurrencyStyles, style => style.Currency == currency) is not { } look)
        {
            Log.Warning($"[DEV!] Looking for a currency that is not setup: {currency} pls setup in the prefab");
            // Icon and label keep what they showed before.
            return;
        }

        StylerUtility.ApplyStyleToImage(CurrencyIcon, look.CurrencyIconStyle);
        CurrencyLabel.Key = look.LocaleKey;
    }

    protected override void OnCreated() => MainButton.Clicked.Add(() => ClickedRenderer?.Invoke());
}

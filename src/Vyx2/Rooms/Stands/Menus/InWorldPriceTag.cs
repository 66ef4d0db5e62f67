/*
 * Writes an amount and switches on the sign of its currency. The signs for soft and hard currency
 * are fixed objects and appear at once, while any other currency needs a definition that is
 * fetched asynchronously. The field shown links the two steps, so that a late answer cannot put an
 * outdated sign beside a newer price.
 */
using Engine.Text;
using Vyx2.Quests;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows a price with the symbol of its currency in an <see cref="InWorldShop"/>.</summary>
public sealed class InWorldPriceTag : Component
{
    private ListingPrice? shown;

    [Authored]
    private TextGraphic PriceTextfield { get; set; } = null!;

    [Authored]
    private SceneObject GlintcoinImage { get; set; } = null!;

    [Authored]
    private SceneObject DiamondImage { get; set; } = null!;

    [Authored]
    private ZephraImage? SeasonalCurrencyImage { get; set; }

    /// <summary>Shows a price, without decimals. Null clears it.</summary>
    public void Show(ListingPrice? price)
    {
        shown = price;
        // Truncates instead of rounding: 12.90 is shown as 12.
        PriceTextfield.Text = price is null ? "" : FormattingUtility.GetFormattedNumber(decimal.Truncate(price.SalesPrice));
        GlintcoinImage.SetActive(price?.Currency == Currencies.Soft);
        DiamondImage.SetActive(price?.Currency == Currencies.Hard);
        // Hides the sign of the previous price until the new one has been fetched.
        SeasonalCurrencyImage?.SceneObject.SetActive(false);
        if (SeasonalCurrencyImage is not null && price is { Currency: not (Currencies.Soft or Currencies.Hard) })
            ShowSeasonalSign(price, SeasonalCurrencyImage).Detach("A price has no sign");
    }

    private async Task ShowSeasonalSign(ListingPrice price, ZephraImage sign)
    {
        // Without an active definition the amount stays visible with no sign.
        if (await SeasonalCurrencyHelper.GetDefinitionIfActive(price.Currency, Lifetime) is not { } currency)
        {
            Log.Info($"Unknown currency: '{price.Currency}'");
        }
        else if (price == shown)
        {
            // Reached only if Show has not been given another price during the await.
            StylerUtility.ApplyStyleToImage(sign, currency.ShopRendererIconStyle?.Data);
            sign.SceneObject.SetActive(true);
        }
    }
}

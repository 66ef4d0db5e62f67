using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zephra.Shops;

/// <summary>The currency of a backend that charges no real money. It has no symbol, so its name is translated.</summary>
public static class PlayMoney
{
    private const string Suffix = " play money";

    /// <summary>Translates a price in play money to the player's language. Prices in other currencies stay unchanged.</summary>
    [return: NotNullIfNotNull(nameof(price))]
    public static string? Translate(string? price)
    {
        if (price is null || !price.EndsWith(Suffix, StringComparison.Ordinal)
            || !decimal.TryParse(price[..^Suffix.Length], NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var amount))
            return price;

        var texts = Managers.LocalizationManager;
        if (amount == 1)
            return texts.Translate("ZEP_PRICE_PLAY_MONEY_ONE");

        var format = decimal.IsInteger(amount) ? "N0" : "N2";
        return texts.Translate("ZEP_PRICE_PLAY_MONEY{0}", [amount.ToString(format, texts.FormattingCulture)]);
    }
}

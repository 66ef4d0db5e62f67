using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>How a currency looks in the campaign wardrobe.</summary>
[Authored]
public sealed class CurrencyData
{
    public string Currency { get; init; } = "";

    public ImageStyle CurrencyIconStyle { get; init; } = null!;

    public string LocaleKey { get; init; } = "";
}

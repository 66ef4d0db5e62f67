using System.Globalization;
using Engine.Drawing;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The look of a seasonal currency, and the time in which it is active.</summary>
[Authored]
public sealed class CurrencyDefinition
{
    public Sprite? ResourceBarIcon { get; init; }

    public Sprite? PileOfCurrency { get; init; }

    public ImageStyle? ShopRendererIconStyle { get; init; }

    public ButtonStyle? PhysicalShopButtonStyle { get; init; }

    public string SpecialEffectAssetBundleKey { get; init; } = "";

    /// <summary>Start in the player's local time, for example "2027-03-01" or "2027-03-01 18:00".</summary>
    public string StartDate { get; init; } = "";

    public string EndDate { get; init; } = "";

    public string ExchangeLocaleTitleKey { get; init; } = "";

    public string ExchangeLocaleDescKey { get; init; } = "";

    public float ExchangeFee { get; init; }

    public int MinAmount { get; init; }

    public bool IsEnabledAt(DateTime now) =>
        StartDate.Length > 0 && EndDate.Length > 0
        && DateTime.Parse(StartDate, CultureInfo.InvariantCulture) <= now && now <= DateTime.Parse(EndDate, CultureInfo.InvariantCulture);
}

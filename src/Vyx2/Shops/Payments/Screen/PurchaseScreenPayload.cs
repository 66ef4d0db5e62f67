using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The parameters with which the purchase screen opens.</summary>
/// <param name="defaultTab">The first tab to show: one of the constants in <see cref="VipShopType"/>.</param>
/// <param name="sender">The name, as used in analytics, of the place from which the player came.</param>
public sealed class PurchaseScreenPayload(string defaultTab, string? sender) : FeaturePayloadBase
{
    public string DefaultTab { get; } = defaultTab;

    public string? Sender { get; } = sender;
}

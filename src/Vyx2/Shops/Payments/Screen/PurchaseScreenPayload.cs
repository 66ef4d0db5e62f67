using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>How the purchase screen opens.</summary>
/// <param name="defaultTab">One of <see cref="VipShopType"/>.</param>
/// <param name="sender">The place that the player came from, in the words of analytics.</param>
public sealed class PurchaseScreenPayload(string defaultTab, string? sender) : FeaturePayloadBase
{
    public string DefaultTab { get; } = defaultTab;

    public string? Sender { get; } = sender;
}

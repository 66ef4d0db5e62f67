namespace Zephra.Shops;

/// <summary>Asks for the screen that sells memberships and diamonds.</summary>
public sealed class VipShopOpenEvent(string shopType, string sender) : EventBase
{
    /// <summary>The name of a tab.</summary>
    public string ShopType { get; set; } = shopType;

    /// <summary>The place that asks, for analytics.</summary>
    public string Sender { get; set; } = sender;
}

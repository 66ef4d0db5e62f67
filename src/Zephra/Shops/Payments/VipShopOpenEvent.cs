namespace Zephra.Shops;

/// <summary>Opens the screen that sells memberships and diamonds.</summary>
public sealed class VipShopOpenEvent(string shopType, string sender) : EventBase
{
    /// <summary>The tab to open; one of <see cref="VipShopType"/>.</summary>
    public string ShopType { get; set; } = shopType;

    /// <summary>The place from which the screen is opened, for analytics.</summary>
    public string Sender { get; set; } = sender;
}

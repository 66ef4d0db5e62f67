namespace Vyx2.Shops;

/// <param name="giftVipPurchaseAddress">The asset key of the screen's template.</param>
public sealed class OpenGiftVipPurchaseScreenEvent(string giftVipPurchaseAddress) : EventBase
{
    public string GiftVipPurchaseAddress { get; } = giftVipPurchaseAddress;
}

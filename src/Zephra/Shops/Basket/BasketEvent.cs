namespace Zephra.Shops;

public enum BasketEventType
{
    BUY_ITEM = 0,
    CLEAR_ALL_BASKETS = 1,
    BUY_SINGLE_SUCCEEDED = 2,
    BUY_SINGLE_FAILED = 3,
    BUY_ALL_SUCCEEDED = 4,
    BUY_ALL_FAILED = 5,
    ITEM_BOUGHT = 6,
}

/// <summary>Concerns what the player is about to buy or has bought.</summary>
public sealed class BasketEvent(BasketEventType type, IBasketPayload? payload = null) : EventBase
{
    public BasketEventType Type { get; } = type;

    public IBasketPayload? Payload { get; } = payload;
}

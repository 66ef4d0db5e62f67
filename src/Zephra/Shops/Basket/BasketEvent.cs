namespace Zephra.Shops;

/// <summary>Concerns what the player is about to buy or has bought.</summary>
public sealed class BasketEvent(BasketEventType type, IBasketPayload? payload = null) : EventBase
{
    public BasketEventType Type { get; } = type;

    public IBasketPayload? Payload { get; } = payload;
}

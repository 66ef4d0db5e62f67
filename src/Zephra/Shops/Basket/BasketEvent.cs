namespace Zephra.Shops;

/// <summary>A request or report about the player's purchases.</summary>
public sealed class BasketEvent(BasketEventType type, IBasketPayload? payload = null) : EventBase
{
    public BasketEventType Type { get; } = type;

    public IBasketPayload? Payload { get; } = payload;
}

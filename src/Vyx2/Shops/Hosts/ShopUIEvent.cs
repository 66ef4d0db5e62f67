using System.Numerics;

namespace Vyx2.Shops;

/// <summary>Asks all hosted shops to show or hide themselves, or reports that one of them starts to slide.</summary>
public sealed class ShopUIEvent(ShopUIEvent.EventType type) : EventBase
{
    public enum EventType
    {
        Show = 0,
        Hide = 1,
        TweenBegan = 2,
    }

    public EventType Type { get; } = type;

    public GenericShopController? GenericShopController { get; init; }

    /// <summary>The distance that the shop is going to slide.</summary>
    public Vector2 Offset { get; init; }
}

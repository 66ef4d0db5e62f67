namespace Vyx2.Shops;

/// <summary>The player wants to see the things of somebody else.</summary>
public sealed class ShopTopCategorySelectedEvent(ShopTopCategorySelectedEventType type) : EventBase
{
    public ShopTopCategorySelectedEventType Type { get; } = type;
}

namespace Vyx2.Shops;

/// <summary>Published when the player clicks a tab above the shop for an avatar.</summary>
public sealed class ShopTopCategorySelectedEvent(ShopTopCategorySelectedEventType type) : EventBase
{
    public ShopTopCategorySelectedEventType Type { get; } = type;
}

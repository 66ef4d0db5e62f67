namespace Vyx2.Shops;

/// <summary>Shows, hides or highlights the tabs above the shop for an avatar.</summary>
public sealed class ShopTopButtonBehaviourEvent(ShopTopButtonBehaviourEventType type) : EventBase
{
    public ShopTopButtonBehaviourEventType Type { get; } = type;
}

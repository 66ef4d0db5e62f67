namespace Vyx2.Shops;

/// <summary>Changes the tabs above the shop of an avatar's things.</summary>
public sealed class ShopTopButtonBehaviourEvent(ShopTopButtonBehaviourEventType type) : EventBase
{
    public ShopTopButtonBehaviourEventType Type { get; } = type;
}

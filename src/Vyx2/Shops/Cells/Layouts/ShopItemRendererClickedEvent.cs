/*
 * Carries a clicked cell to the event bus; VYX2ShopInstanceItemOwnedRenderer publishes it as
 * Owned.
 */
namespace Vyx2.Shops;

public sealed class ShopItemRendererClickedEvent(ItemRendererEventType type, VYX2ItemCell itemRenderer) : EventBase
{
    public ItemRendererEventType Type { get; } = type;

    public VYX2ItemCell ItemRenderer { get; } = itemRenderer;
}

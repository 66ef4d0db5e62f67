/*
 * Tells receivers of ShopItemRendererClickedEvent which kind of cell was clicked.
 */
namespace Vyx2.Shops;

public enum ItemRendererEventType
{
    Owned = 0,
    Unowned = 1,
}

/*
 * Gives home props on sale their own type, with the wide cell's behaviour unchanged.
 */
namespace Vyx2.Shops;

public sealed class MyHomePropShopUnownedItemRenderer : HorizontalShopUnownedItemRenderer;

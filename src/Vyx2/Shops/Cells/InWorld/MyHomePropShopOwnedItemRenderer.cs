/*
 * Gives owned home props a type of their own with the wide cell's behaviour unchanged.
 */
namespace Vyx2.Shops;

public sealed class MyHomePropShopOwnedItemRenderer : HorizontalShopOwnedItemRenderer;

/*
 * Gives owned backgrounds their own renderer type without changing its behaviour.
 */
namespace Vyx2.Shops;

public sealed class ArtbookBackgroundItemRendererOwned : ArtbookShopOwnedItemRenderer;

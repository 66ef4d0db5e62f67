/*
 * Supplies CarriablesShopBase with the two identifiers of the Halloween accessories shop.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopAccessories() : CarriablesShopBase("chatworld_shop_halloween_itemshop", "shop_vyx2_halloween_5");

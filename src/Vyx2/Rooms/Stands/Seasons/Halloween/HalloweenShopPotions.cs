/*
 * Supplies CarriablesShopBase with the two identifiers of the Halloween potion shop.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopPotions() : CarriablesShopBase("chatworld_shop_halloween_potionshop", "shop_vyx2_halloween_4");

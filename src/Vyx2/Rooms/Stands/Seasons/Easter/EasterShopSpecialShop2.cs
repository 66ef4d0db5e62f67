/*
 * Supplies CarriablesShopBase with the identifiers of the second Easter special shop.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopSpecialShop2() : CarriablesShopBase("chatworld_shop_easter22_special_2", "shop_vyx2_easter_2");

/*
 * Supplies CarriablesShopBase with the identifiers of the first Easter special shop.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopSpecialShop1() : CarriablesShopBase("chatworld_shop_easter22_special_1", "shop_vyx2_easter");

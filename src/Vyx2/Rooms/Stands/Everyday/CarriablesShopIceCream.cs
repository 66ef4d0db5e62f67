/*
 * Supplies only two ids, for the layout and the shop.
 */
namespace Vyx2.Rooms;

public sealed class CarriablesShopIceCream() : CarriablesShopBase("chatworld_shop_popup_01", "shop_vyx2_icecream");

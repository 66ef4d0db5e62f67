/*
 * Supplies CarriablesShopBase with the two identifiers of the Easter VIP show room.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopVIPShowRoom() : CarriablesShopBase("chatworld_shop_easter22_vipbar", "shop_vyx2_easter_vip_show_room");

/*
 * Supplies CarriablesShopBase with the two identifiers of the Christmas VIP bar.
 */
namespace Vyx2.Rooms;

public sealed class XmasCarriablesVipBar() : CarriablesShopBase("chatworld_shop_xmas_vipbar", "shop_vyx2_xmas_carriables_vip_bar");

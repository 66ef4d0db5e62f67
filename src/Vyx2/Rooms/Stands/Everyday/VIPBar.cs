/*
 * Names its layout and shop; it contains no membership check itself.
 */
namespace Vyx2.Rooms;

public sealed class VIPBar() : CarriablesShopBase("chatworld_shop_vip_bar", "shop_vyx2_generic_5");

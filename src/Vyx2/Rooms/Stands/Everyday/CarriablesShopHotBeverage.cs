/*
 * Binds one layout to one shop and inherits everything else.
 */
namespace Vyx2.Rooms;

public sealed class CarriablesShopHotBeverage() : CarriablesShopBase("chatworld_shop_popup_02", "shop_vyx2_hot_beverage");

/*
 * Chooses layout and shop, while purchases are handled by the base classes.
 */
namespace Vyx2.Rooms;

public sealed class CarriablesShopJuice() : CarriablesShopBase("chatworld_shop_popup_03", "shop_vyx2_juice");

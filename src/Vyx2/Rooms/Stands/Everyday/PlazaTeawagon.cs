/*
 * Connects a layout with a shop and leaves the rest inherited.
 */
namespace Vyx2.Rooms;

public sealed class PlazaTeawagon() : CarriablesShopBase("chatworld_shop_plaza_teawagon", "shop_vyx2_generic_3");

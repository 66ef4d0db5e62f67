/*
 * Supplies CarriablesShopBase with the two identifiers of the Christmas tea wagon.
 */
namespace Vyx2.Rooms;

public sealed class XmasCarriablesTeaWagon() : CarriablesShopBase("chatworld_shop_xmas_teawagon", "shop_vyx2_xmas_carriables_plaza_teawagon");

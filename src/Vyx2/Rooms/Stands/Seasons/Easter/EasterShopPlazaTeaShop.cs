/*
 * Supplies CarriablesShopBase with the two identifiers of the Easter tea shop.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopPlazaTeaShop() : CarriablesShopBase("chatworld_shop_easter22_teashop", "shop_vyx2_easter_carriables_plaza_teashop");

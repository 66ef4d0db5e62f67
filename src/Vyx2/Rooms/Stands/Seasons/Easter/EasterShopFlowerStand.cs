/*
 * Supplies CarriablesShopBase with the two identifiers of the Easter flower stand.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopFlowerStand() : CarriablesShopBase("chatworld_shop_easter22_flowerstand", "shop_vyx2_easter_flowers");

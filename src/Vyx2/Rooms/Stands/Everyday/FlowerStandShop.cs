/*
 * Gives CarriablesShopBase its layout and shop id, and overrides nothing.
 */
namespace Vyx2.Rooms;

public sealed class FlowerStandShop() : CarriablesShopBase("chatworld_shop_plaza_flowerstand", "shop_vyx2_carriables_flower_stand");

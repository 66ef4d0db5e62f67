/*
 * Supplies CarriablesShopBase with the two identifiers of the Halloween juice stand.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopVIPJuice() : CarriablesShopBase("chatworld_shop_halloween_vipjuice", "shop_vyx2_halloween_3");

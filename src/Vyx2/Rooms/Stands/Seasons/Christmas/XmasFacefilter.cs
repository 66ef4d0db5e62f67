/*
 * Runs as an ordinary carriables shop, set apart only by its identifiers.
 */
namespace Vyx2.Rooms;

public sealed class XmasFacefilter() : CarriablesShopBase("chatworld_shop_xmas_itemshop", "shop_vyx2_xmas_facefilter");

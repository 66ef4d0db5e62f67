/*
 * Supplies CarriablesShopBase with the identifiers of the first summer festival stand.
 */
namespace Vyx2.Rooms;

public sealed class SummerFestivalShop_1() : CarriablesShopBase("chatworld_shop_popup_summerfestival_1", "shop_vyx2_summer_23_beach_1");

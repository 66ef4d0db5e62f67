/*
 * Supplies CarriablesShopBase with the identifiers of the third summer festival stand.
 */
namespace Vyx2.Rooms;

public sealed class SummerFestivalShop_3() : CarriablesShopBase("chatworld_shop_popup_summerfestival_3", "shop_vyx2_summer_23_beach_3");

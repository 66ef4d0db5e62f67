/*
 * Supplies CarriablesShopBase with the identifiers of the second summer festival stand.
 */
namespace Vyx2.Rooms;

public sealed class SummerFestivalShop_2() : CarriablesShopBase("chatworld_shop_popup_summerfestival_2", "shop_vyx2_summer_23_beach_2");

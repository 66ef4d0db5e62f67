/*
 * Supplies ValentinesShop with the second day's identifiers, including its plimDorroContainerId.
 */
namespace Vyx2.Rooms;

public sealed class ValentinesShopDay2() : ValentinesShop("chatworld_shop_valentines_fake_quest_2", "shop_vyx2_valentine_2", plimDorroContainerId: "4b99b7a3-7e03-40c6-a207-6b60fd05bda3");

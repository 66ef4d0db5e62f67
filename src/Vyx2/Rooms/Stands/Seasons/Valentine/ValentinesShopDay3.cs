/*
 * Supplies ValentinesShop with the third day's identifiers, including its plimDorroContainerId.
 */
namespace Vyx2.Rooms;

public sealed class ValentinesShopDay3() : ValentinesShop("chatworld_shop_valentines_fake_quest_3", "shop_vyx2_valentine_3", plimDorroContainerId: "e537b14b-9574-4a56-a01a-f2fc04c4a7c8");

/*
 * Supplies ValentinesShop with the first day's identifiers, including its plimDorroContainerId.
 */
namespace Vyx2.Rooms;

public sealed class ValentinesShopDay1() : ValentinesShop("chatworld_shop_valentines_fake_quest_1", "shop_vyx2_valentine", plimDorroContainerId: "250a08b2-5f06-4c6d-9009-602fe07d44b6");

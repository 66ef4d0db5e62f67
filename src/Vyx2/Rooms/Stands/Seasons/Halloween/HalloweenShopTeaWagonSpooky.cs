/*
 * Shares its second identifier with HalloweenShopTeaWagonAutumn; only the first one differs.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopTeaWagonSpooky() : CarriablesShopBase("chatworld_shop_halloween_teawagon", "shop_vyx2_halloween_2");

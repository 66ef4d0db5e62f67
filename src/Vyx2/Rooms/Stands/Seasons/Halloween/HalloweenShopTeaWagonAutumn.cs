/*
 * Shares its second identifier with HalloweenShopTeaWagonSpooky; only the first one differs.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopTeaWagonAutumn() : CarriablesShopBase("chatworld_shop_autumn_teawagon", "shop_vyx2_halloween_2");

/*
 * Shares its second identifier with HalloweenShopSnackstallSpooky; only the first one differs.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopSnackstallAutumn() : CarriablesShopBase("chatworld_shop_autumn_snackstall", "shop_vyx2_halloween_1");

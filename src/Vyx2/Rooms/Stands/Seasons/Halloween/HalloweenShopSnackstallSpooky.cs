/*
 * Shares its second identifier with HalloweenShopSnackstallAutumn; only the first one differs.
 */
namespace Vyx2.Rooms;

public sealed class HalloweenShopSnackstallSpooky() : CarriablesShopBase("chatworld_shop_halloween_snackstall", "shop_vyx2_halloween_1");

/*
 * Sets the layout and shop id; CarriablesShopBase supplies all the behaviour.
 */
namespace Vyx2.Rooms;

public sealed class BeachSnackstall() : CarriablesShopBase("chatworld_shop_beach_snackstall", "shop_vyx2_generic_4");

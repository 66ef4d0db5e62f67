/*
 * Supplies CarriablesShopBase with the two identifiers of the Christmas snack stall.
 */
namespace Vyx2.Rooms;

public sealed class XmasCarriablesSnackStall() : CarriablesShopBase("chatworld_shop_xmas_snackstall", "shop_vyx2_xmas_carriables_beach_snackstall");

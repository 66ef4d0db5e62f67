/*
 * Supplies CarriablesShopBase with the two identifiers of the Easter beach stall.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopBeachSnackstall() : CarriablesShopBase("chatworld_shop_easter22_beachsnackstall", "shop_vyx2_easter_carriables_beach_snackstall");

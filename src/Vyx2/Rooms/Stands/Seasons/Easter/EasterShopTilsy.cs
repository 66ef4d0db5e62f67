/*
 * Configures BuyOncePetShop, not the carriables base, with Tilsy's identifiers and text keys.
 */
namespace Vyx2.Rooms;

public sealed class EasterShopTilsy() : BuyOncePetShop("chatworld_shop_easter_22_tilsy", "shop_vyx2_easter_3", "tilsy_prop_preview_animated", "VYX2_STAND_TILSY_OFFER", "VYX2_STAND_TILSY_BOUGHT");

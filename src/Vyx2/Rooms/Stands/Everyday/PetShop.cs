/*
 * Configures BuyOncePetShop with five fixed strings and adds no behaviour.
 */
namespace Vyx2.Rooms;

public sealed class PetShop() : BuyOncePetShop("chatworld_shop_pet", "shop_vyx2_generic_6", "petkeeper_prop_preview_animated", "VYX2_STAND_PET_OFFER", "VYX2_STAND_PET_BOUGHT");

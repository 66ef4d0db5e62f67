namespace Vyx2.Rooms;

public sealed class PetShop() : BuyOncePetShop("chatworld_shop_pet", "shop_vyx2_generic_6", "petkeeper_prop_preview_animated");

/*
 * Names the beauty clinic configurations that the clothes shop switches to.
 */
namespace Vyx2.Avatars;

public sealed class GenderSpecificBeautyClinicInClothesShopConfigId()
    : GenderSpecificConfigId("beauty_clinic_in_clothes_shop_boys", "beauty_clinic_in_clothes_shop_girls");

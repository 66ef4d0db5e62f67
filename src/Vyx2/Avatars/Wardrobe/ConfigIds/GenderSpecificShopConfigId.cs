/*
 * Names the configurations that ClothesShopController loads and switches back to.
 */
namespace Vyx2.Avatars;

public sealed class GenderSpecificShopConfigId() : GenderSpecificConfigId("clothes_shop_config_boys", "clothes_shop_config_Girls");

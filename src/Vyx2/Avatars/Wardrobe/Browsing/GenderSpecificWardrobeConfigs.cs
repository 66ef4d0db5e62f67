using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The five shops of the wardrobe for one gender.</summary>
public sealed class GenderSpecificWardrobeConfigs : ConfigAsset
{
    public ShopConfig OwnedClothesConfig { get; set; } = null!;

    public ShopConfig UnownedClothesConfig { get; set; } = null!;

    public ShopConfig OwnedBeautyConfig { get; set; } = null!;

    public ShopConfig UnownedBeautyConfig { get; set; } = null!;

    public ShopConfig WearLooksConfig { get; set; } = null!;

    public ShopConfig ShopFor(WardrobeModel.Mode mode, WardrobeModel.Tab tab) => (mode, tab) switch
    {
        (_, WardrobeModel.Tab.Looks) => WearLooksConfig,
        (WardrobeModel.Mode.Shop, WardrobeModel.Tab.Clothes) => UnownedClothesConfig,
        (WardrobeModel.Mode.Shop, _) => UnownedBeautyConfig,
        (_, WardrobeModel.Tab.Clothes) => OwnedClothesConfig,
        _ => OwnedBeautyConfig,
    };

    /// <summary>Whether the shop shows only items for the player's gender. What he owns he may wear in any case.</summary>
    public bool IsGenderSpecific(ShopConfig shop) => shop != OwnedClothesConfig && shop != OwnedBeautyConfig;
}

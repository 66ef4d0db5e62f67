namespace Vyx2.Shops;

/// <summary>Parts of asset keys. The key of a texture is the name of the campaign or weekly theme, followed by one of these postfixes.</summary>
public static class AutomateUpdateContentConstants
{
    public const string WeeklyThemeNameKey = "weekly_theme_name";
    public const string CampaignNameKey = "campaign_name";
    public const string BillboardNameKey = "billboard";
    public const string SalePostfixKey = "_sale";
    public const string ThemeStoreFrontPostfix = "_store_front";
    public const string ThemeStoreLogoPostfix = "_store_logo";
    public const string CampaignPetBillboard = "_pet_billboard";
    public const string CampaignDiamondWindowGirlPostfix = "_diamond_window_girl";
    public const string CampaignDiamondWindowBoyPostfix = "_diamond_window_boy";
    public const string FallbackThemeKey = "_fallback";
    public const string DiamondShopPoster = "_diamond_shop_poster";
    public const string PreviewBoy = "_campaign_preview_boy";
    public const string PreviewGirl = "_campaign_preview_girl";

    public static string GetCampaignPreviewName(string name, string? gender) => name + (gender == PaymentsGenderAdapter.Girl ? PreviewGirl : PreviewBoy);
}

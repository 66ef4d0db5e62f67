using Zephra.Social;

namespace Zephra.Shops;

/// <summary>The tabs of the purchase screen.</summary>
public static class VipShopType
{
    public const string SUBSCRIPTIONS = "Subscriptions";
    public const string TOP_UPS = "TopUps";
    public const string VIP_PACKAGES = "VipPackages";
    public const string CONTENT_BUNDLES = "ContentBundles";

    /// <summary>The tab to open first: diamonds for players who may buy them, otherwise memberships.</summary>
    public static string GetShopType(Profile? profile)
    {
        var hasPackages = ServiceLocator.GetInstance<IConfigProvider>().Get("vip_package_switch", defaultValue: true);
        if (profile?.CanTopUp == true)
            return TOP_UPS;
        return hasPackages ? VIP_PACKAGES : SUBSCRIPTIONS;
    }
}

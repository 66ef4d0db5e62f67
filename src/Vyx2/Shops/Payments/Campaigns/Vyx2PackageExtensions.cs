using Zephra.Shops;

namespace Vyx2.Shops;

public static class Vyx2PackageExtensions
{
    /// <summary>Whether girls and boys get the same.</summary>
    public static bool AllItemsIncluded(this IPackage package)
    {
        foreach (var reward in package.Contents.Rewards)
        {
            var variant = VYX2VIPHandler.GetVariantData(reward.Variant);
            if (variant.HasTag(VipConstants.BOY_VIP_OFFER_TAG) || variant.HasTag(VipConstants.GIRL_VIP_OFFER_TAG))
                return false;
            if (variant.Tags is null && reward.Type != VipConstants.CAMPAIGN_INFO_REF)
                ServiceLocator.GetInstance<ILogIt>().LogError(variant.CampaignName + " has no tags! PLEASE FIX!");
        }

        return true;
    }
}

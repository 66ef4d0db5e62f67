using Zephra.Shops;

namespace Vyx2.Shops;

public static class Vyx2PackageExtensions
{
    /// <summary>Whether girls and boys get the same.</summary>
    public static bool AllItemsIncluded(this IPackage package)
    {
        foreach (var item in package.GetItems())
        {
            if (item.HasTag(VipConstants.BOY_VIP_OFFER_TAG) || item.HasTag(VipConstants.GIRL_VIP_OFFER_TAG))
                return false;
            if (item.Tags is null)
                Report.Error(item.CampaignName + " has no tags! PLEASE FIX!");
        }

        return true;
    }

    /// <summary>The things that come with a package, for all genders.</summary>
    public static IEnumerable<VYX2VIPOffers> GetItems(this IPackage package) => package.Contents.Rewards
        .Where(reward => reward.Type != VipConstants.CAMPAIGN_INFO_REF)
        .Select(reward => VYX2VIPHandler.GetVariantData(reward.Variant));

    /// <summary>The keys of the templates that show its pets in motion.</summary>
    public static IEnumerable<string> GetPetPreviewNames(this IPackage package) =>
        package.GetItems().Where(item => item.HasPetTag() && !string.IsNullOrEmpty(item.Snapshot)).Select(pet => pet.Snapshot + "_animated");
}

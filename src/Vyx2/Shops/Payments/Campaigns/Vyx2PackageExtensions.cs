using Zephra.Shops;

namespace Vyx2.Shops;

public static class Vyx2PackageExtensions
{
    /// <summary>Whether girls and boys receive the same items.</summary>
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

    /// <summary>Returns the items in a package, for both genders.</summary>
    public static IEnumerable<VYX2VIPOffers> GetItems(this IPackage package) => package.Contents.Rewards
        .Where(reward => reward.Type != VipConstants.CAMPAIGN_INFO_REF)
        .Select(reward => VYX2VIPHandler.GetVariantData(reward.Variant));

    /// <summary>Returns the asset keys of the animated pets in the package.</summary>
    public static IEnumerable<string> GetPetPreviewNames(this IPackage package) =>
        package.GetItems().Where(item => item.HasPetTag() && !string.IsNullOrEmpty(item.Snapshot)).Select(pet => pet.Snapshot + "_animated");
}

/*
 * Represents a bundle of contents that can be reserved for VIP members, which is checked against
 * the player's account before a purchase.
 */
namespace Zephra.Shops;

public sealed class ContentBundlePackage(string id, string offerId, string? storeId) : Package(id, offerId, storeId), IContentBundlePackage
{
    public bool VipOnly { get; set => SetField(ref field, value); }

    public override async Task ValidatePurchasable(CancellationToken ct)
    {
        if (!await IsPlayerVip(ct) && VipOnly)
            throw new InvalidOperationException("Attempting to buy vip only content bundle without being vip.");
    }

    /// <summary>
    /// Called through the type Package, the base overload runs instead and leaves VipOnly
    /// unchanged.
    /// </summary>
    public ContentBundlePackage CopyFrom(ContentBundlePackage other)
    {
        base.CopyFrom(other);
        VipOnly = other.VipOnly;
        return this;
    }
}

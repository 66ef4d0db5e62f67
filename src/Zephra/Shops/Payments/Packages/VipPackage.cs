/*
 * Models a membership that is bought once and not renewed as a subscription.
 */
namespace Zephra.Shops;

public sealed class VipPackage(string id, string offerId, string? storeId, int days) : MembershipPackage(id, offerId, storeId, days), IVipPackage
{
    /// <summary>
    /// No condition is checked, so current members may buy too.
    /// </summary>
    public override Task ValidatePurchasable(CancellationToken ct) => Task.CompletedTask;

    public VipPackage CopyFrom(VipPackage other)
    {
        Days = other.Days;
        base.CopyFrom(other);
        return this;
    }
}

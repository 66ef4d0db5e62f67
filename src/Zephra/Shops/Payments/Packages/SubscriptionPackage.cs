/*
 * Models a renewable membership offer, which refuses to be bought while any subscription is active
 * and can take over another instance's values.
 */
namespace Zephra.Shops;

public sealed class SubscriptionPackage(string id, string offerId, string? storeId, int days)
    : MembershipPackage(id, offerId, storeId, days), ISubscriptionPackage
{
    public SubscriptionState State { get; set => SetField(ref field, value); }

    public string? GameName { get; set => SetField(ref field, value); }

    public override bool IsSubscription => true;

    public override async Task ValidatePurchasable(CancellationToken ct)
    {
        // The controller is asked at the time of the check, so State, which may be older, does not
        // decide.
        if (await ServiceLocator.GetInstance<ISubscriptionController>().GetActiveSubscription(ct) is not null)
            throw new InvalidOperationException("Attempting to buy a subscription while already being subscribed");
    }

    public SubscriptionPackage CopyFrom(SubscriptionPackage other)
    {
        Days = other.Days;
        State = other.State;
        GameName = other.GameName;
        // The explicit base call is needed, because a plain CopyFrom(other) would choose this
        // overload and call itself endlessly.
        base.CopyFrom(other);
        return this;
    }
}

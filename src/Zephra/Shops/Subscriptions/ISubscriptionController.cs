namespace Zephra.Shops;

public interface ISubscriptionController
{
    /// <summary>Gives null if the player is no member, or if he has paid for a fixed time.</summary>
    Task<ISubscription?> GetActiveSubscription(CancellationToken ct);
}

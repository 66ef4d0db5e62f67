namespace Zephra.Shops;

public interface ISubscriptionController
{
    /// <summary>None for a player who is no member, or has paid for his time at once.</summary>
    Task<ISubscription?> GetActiveSubscription(CancellationToken ct);
}

namespace Zephra.Shops;

public interface ISubscriptionService
{
    /// <exception cref="ServiceException">The service did not answer, or not in a way that can be read.</exception>
    Task<Subscription?> GetActiveSubscription(CancellationToken ct);
}

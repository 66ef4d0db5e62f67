namespace Zephra.Shops;

public interface ISubscriptionService
{
    /// <exception cref="ServiceException">The service did not answer, or its answer could not be read.</exception>
    Task<Subscription?> GetActiveSubscription(CancellationToken ct);
}

/*
 * Asks for the account first and calls the subscription service only for a VIP, so that others get
 * null without that request.
 */
using Zephra.Account;

namespace Zephra.Shops;

public sealed class SubscriptionController(ISubscriptionService service, IAccountController accounts) : ISubscriptionController
{
    public async Task<ISubscription?> GetActiveSubscription(CancellationToken ct) =>
        (await accounts.GetMyAccount(ct)).IsVip ? await service.GetActiveSubscription(ct) : null;
}

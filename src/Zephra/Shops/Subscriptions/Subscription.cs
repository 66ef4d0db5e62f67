/*
 * Holds an active subscription in parsed form, as SubscriptionService builds it.
 */
namespace Zephra.Shops;

public sealed record Subscription(string? GameId, PaymentPlatform PaymentPlatform, DateTime NextRenewalDate, string PackageId, string GameName, bool IsThisGame)
    : ISubscription
{
    /// <summary>
    /// Decided by the package id alone; an id outside these six gives false.
    /// </summary>
    public bool IsRecurringPayment() => PackageId
        is Core.PackageId.RECURRING_1M_NORMAL or Core.PackageId.RECURRING_1M_ELITE or Core.PackageId.RECURRING_1M_STAR
        or Core.PackageId.RECURRING_3M_NORMAL or Core.PackageId.RECURRING_3M_ELITE or Core.PackageId.RECURRING_3M_STAR;
}

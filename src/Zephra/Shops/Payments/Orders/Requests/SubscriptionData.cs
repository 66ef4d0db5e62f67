/*
 * Holds the subscription details that GetSubscriptionRequest reads from the response.
 */
namespace Zephra.Shops;

public sealed record SubscriptionData(
    long CreationTime, int IntervalDays, string? PaymentProvider, string? ProductId, string? ProfileId, string? PublicOrderId, DateTimeOffset RecurDay);

/*
 * Holds the raw strings of the answer; SubscriptionService parses and checks them.
 */
namespace Zephra.Shops;

public sealed record GetActiveSubscriptionResponse(string? GameId, string? PaymentProvider, string? NextRenewalDate, string? ContentId);

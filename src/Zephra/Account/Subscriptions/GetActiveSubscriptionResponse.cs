/*
 * Carries a subscription's details as plain text; any of them may be null.
 */
namespace Zephra.Account;

public sealed record GetActiveSubscriptionResponse(string? GameId, string? PaymentProvider, string? NextRenewalDate, string? ContentId);

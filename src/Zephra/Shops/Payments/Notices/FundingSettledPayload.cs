/*
 * Carries a settled payment's identifiers from the backend's notice to the subscribers of
 * FundingSettledEvent.
 */
namespace Zephra.Shops;

public sealed record FundingSettledPayload(
    string? GameId,
    string? OrderId,
    string? ProfileId,
    string? TransactionId,
    string? TransactionKind,
    string? GameProductId,
    IReadOnlyList<string>? TargetProfileIds,
    string? PaymentProviderOrderId);

/*
 * Carries the severity of a failed purchase as a PaymentEvent's payload.
 */
namespace Zephra.Shops;

public sealed record PaymentFailedPayload(PurchaseFailure.FailureSeverity Severity) : IPaymentPayload;

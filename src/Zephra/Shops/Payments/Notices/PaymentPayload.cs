/*
 * Carries a single offer as the payload of a PaymentEvent.
 */
namespace Zephra.Shops;

public sealed record PaymentPayload(Offer Data) : IPaymentPayload;

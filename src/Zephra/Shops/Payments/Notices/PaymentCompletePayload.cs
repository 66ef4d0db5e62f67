using Zephra.Net;

namespace Zephra.Shops;

/// <param name="Data">The transaction and what it has given the player.</param>
public sealed record PaymentCompletePayload(PresenceNotificationPaymentPayload Data) : IPaymentPayload;

using Zephra.Net;

namespace Zephra.Shops;

/// <param name="Data">What the player has got.</param>
public sealed record PaymentCompletePayload(PresenceNotificationPaymentPayload Data) : IPaymentPayload;

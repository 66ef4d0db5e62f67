/*
 * Carries the ids of an order and its transaction for a notification about settled funding; values
 * missing from the JSON stay null.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationFundingSettledPayload : PresenceNotificationBasePayload
{
    public string? GameProductId { get; set; }

    public string? OrderId { get; set; }

    public string? PaymentProviderOrderId { get; set; }

    public string? ProfileId { get; set; }

    public string? TransactionId { get; set; }

    public string? TransactionKind { get; set; }
}

/*
 * Names the session cache's key for the payment state and a cache region.
 */
namespace Zephra.Shops;

public static class PaymentCacheConstant
{
    public const string PAYMENT_IN_PROGRESS = "PaymentSettled";
    /// <summary>
    /// PaymentPresenceSetup clears a region with this same text, so both constants must change
    /// together.
    /// </summary>
    public const string REGION = "PaymentsRegion";
}

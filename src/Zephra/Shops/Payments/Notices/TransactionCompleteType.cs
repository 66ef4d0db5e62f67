/*
 * Names the transaction kinds as the strings that notifications carry. PaymentCompleteHandler acts
 * on purchases, renewals and redeemed codes and passes over the rest; it compares exactly, so a
 * changed value here would no longer match.
 */
namespace Zephra.Shops;

public static class TransactionCompleteType
{
    public const string TRANSACTION_COMPLETE_UNKNOWN = "Unknown";
    public const string TRANSACTION_COMPLETE_PURCHASE = "Purchase";
    public const string TRANSACTION_COMPLETE_REFUND = "Refund";
    public const string TRANSACTION_COMPLETE_MANUAL = "Manual";
    public const string TRANSACTION_COMPLETE_REDEEM = "Redeem";

    /// <summary>A subscription was renewed automatically; this can happen at any time.</summary>
    public const string TRANSACTION_COMPLETE_RENEWAL = "Renewal";
    public const string TRANSACTION_COMPLETE_PRIZE = "Prize";
}

/*
 * Reduces failures to reasons, with one overload for the backend's answer to a receipt and one for
 * the store's own errors. PaymentsService puts the first one's result into its
 * PaymentBackendException. Values that are not listed end in a default arm, so neither overload
 * throws for them.
 */
using static Zephra.Shops.CallbackOrderV2Response.ErrorReason;

namespace Zephra.Shops;

/// <summary>Maps the many error codes of the service and the stores to the few reasons for which the player sees different messages.</summary>
public static class ErrorTranslator
{
    /// <summary>
    /// The only error code for which the detailed reason is considered.
    /// </summary>
    private const int ReceiptRefused = 7014;

    /// <summary>
    /// The first arm must stay first, because it keeps the reason from counting under other codes:
    /// code 500 with Google_Error1 gives ShouldRetryLater, but code 7014 with Google_Error1 gives
    /// CanNotClaim.
    /// </summary>
    public static PaymentBackendFailureReason Translate(CallbackOrderV2Response response) => response.ErrorType switch
    {
        _ when response.ErrorCode != ReceiptRefused => PaymentBackendFailureReason.ShouldRetryLater,
        RequiredParameterMissing or InvalidChecksum or FailedToParse or InvalidTimestamp or PurchaseNotComplete or Apple_Error1 or Apple_Error4
            or Apple_UUIDNotFound or Apple_UUIDNotValid or Google_UUIDNotFound or Google_UUIDNotValid => PaymentBackendFailureReason.IllegalPurchase,
        Google_Error1 or Google_Error2 or Apple_Error2 or Apple_Error3 => PaymentBackendFailureReason.CanNotClaim,
        Google_Error3 => PaymentBackendFailureReason.ProfileCanNotBuy,
        _ => PaymentBackendFailureReason.ShouldRetryLater,
    };

    public static PaymentStoreFailureReason Translate(PurchaseFailureReason storeError) => storeError switch
    {
        PurchaseFailureReason.PurchasingUnavailable => PaymentStoreFailureReason.PurchasingNotAllowed,
        PurchaseFailureReason.ExistingPurchasePending => PaymentStoreFailureReason.PurchaseInProgress,
        PurchaseFailureReason.SignatureInvalid => PaymentStoreFailureReason.PurchaseFailed,
        PurchaseFailureReason.PaymentDeclined => PaymentStoreFailureReason.PaymentDeclined,
        PurchaseFailureReason.Unknown => PaymentStoreFailureReason.Unknown,
        _ => PaymentStoreFailureReason.NoFeedback,
    };
}

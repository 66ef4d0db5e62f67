/*
 * Lists why a store purchase can fail; ErrorTranslator maps these reasons to
 * PaymentStoreFailureReason.
 */
namespace Zephra.Shops;

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}

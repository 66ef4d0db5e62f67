namespace Zephra.Shops;

public enum PaymentStoreFailureReason
{
    PurchaseInProgress = 0,
    PurchasingNotAllowed = 1,
    PaymentDeclined = 2,
    PurchaseFailed = 3,
    Unknown = 4,

    /// <summary>The player is not told of the failure, for example because he has cancelled the purchase himself.</summary>
    NoFeedback = 5,
}

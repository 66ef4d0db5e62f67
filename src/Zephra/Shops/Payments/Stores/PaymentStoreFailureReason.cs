namespace Zephra.Shops;

public enum PaymentStoreFailureReason
{
    PurchaseInProgress = 0,
    PurchasingNotAllowed = 1,
    PaymentDeclined = 2,
    PurchaseFailed = 3,
    Unknown = 4,

    /// <summary>The player needs no word of it, as when he has cancelled.</summary>
    NoFeedback = 5,
}

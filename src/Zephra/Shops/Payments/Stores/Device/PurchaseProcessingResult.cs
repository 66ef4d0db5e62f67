namespace Zephra.Shops;

public enum PurchaseProcessingResult
{
    Complete = 0,

    /// <summary>The store reports the purchase again until it is confirmed.</summary>
    Pending = 1,
}

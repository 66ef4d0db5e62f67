namespace Zephra.Shops;

public enum PurchaseProcessingResult
{
    Complete = 0,

    /// <summary>The purchase is not confirmed yet; the store reports it again until it is.</summary>
    Pending = 1,
}

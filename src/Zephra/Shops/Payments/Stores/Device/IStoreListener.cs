namespace Zephra.Shops;

public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(InitializationFailureReason error, string message);

    PurchaseProcessingResult ProcessPurchase(PlatformProduct product, string rawReceipt);

    void OnPurchaseFailed(PlatformProduct product, PurchaseFailureReason reason, string message = "");

    /// <summary>Called if somebody else, such as a parent, must agree to the purchase first.</summary>
    void OnPurchaseDeferred(PlatformProduct product);
}

namespace Zephra.Shops;

public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(InitializationFailureReason error, string message);

    PurchaseProcessingResult ProcessPurchase(PlatformProduct product, string rawReceipt);

    void OnPurchaseFailed(PlatformProduct product, PurchaseFailureReason reason, string message = "");

    /// <summary>Somebody has to agree first, such as a parent.</summary>
    void OnPurchaseDeferred(PlatformProduct product);
}

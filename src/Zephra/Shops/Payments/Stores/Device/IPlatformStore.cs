namespace Zephra.Shops;

/// <summary>The phone's own store. Only the programs for phones provide it; a desktop has none.</summary>
public interface IPlatformStore
{
    /// <summary>
    /// Starts the store, which then calls the listener. The listener also receives every earlier purchase that was never confirmed.
    /// </summary>
    void Initialize(IReadOnlyList<RawProduct> products, IStoreListener listener);

    void FetchProducts(IReadOnlyList<RawProduct> products, Action fetched, Action<InitializationFailureReason, string> failed);

    /// <summary>Gives null if the product was never requested from the store, or if the store does not sell it.</summary>
    PlatformProduct? Find(string productId);

    /// <summary>Whether a purchase can carry a token with which the backend finds the order.</summary>
    bool CanTagPurchases { get; }

    void InitiatePurchase(PlatformProduct product, string accountId, string? profileId);

    void ConfirmPendingPurchase(PlatformProduct product);
}

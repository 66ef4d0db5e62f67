namespace Zephra.Shops;

/// <summary>The store of a phone, which the program for that phone provides. A desktop has none.</summary>
public interface IPlatformStore
{
    /// <summary>Ends with a call of the listener, which also hears of every purchase that was never confirmed.</summary>
    void Initialize(IReadOnlyList<RawProduct> products, IStoreListener listener);

    void FetchProducts(IReadOnlyList<RawProduct> products, Action fetched, Action<InitializationFailureReason, string> failed);

    /// <summary>Null for what the store was never told of, or does not have.</summary>
    PlatformProduct? Find(string productId);

    /// <summary>Whether the store lets a purchase carry the ids by which the backend finds its order.</summary>
    bool CanTagPurchases { get; }

    void InitiatePurchase(PlatformProduct product, string accountId, string? profileId);

    void ConfirmPendingPurchase(PlatformProduct product);
}

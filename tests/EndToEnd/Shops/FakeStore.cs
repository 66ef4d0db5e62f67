/*
 * Plays the phone's store in memory, with the test acting as the player. Initialize keeps the
 * listener, fills the product table and shows again whatever was paid but not confirmed; it must
 * run first, since the outcomes all go to that listener. InitiatePurchase only opens a dialog,
 * which Pay, Refuse and Defer then need. A payment stays in Pending until the listener answers
 * Complete or the purchase is confirmed, so it outlives a restart of the game.
 */
using Newtonsoft.Json;
using Zephra.Shops;

namespace EndToEnd.Shops;

/// <summary>A phone's store at which the test stands in for the player.</summary>
internal sealed class FakeStore : IPlatformStore
{
    private readonly Dictionary<string, PlatformProduct> products = [];
    private IStoreListener listener = null!;
    private (PlatformProduct Product, string Token)? dialog;

    public bool FailsToStart { get; set; }

    public bool CanTagPurchases { get; set; } = true;

    public HashSet<string> Lacks { get; } = [];

    public bool IsAsking => dialog is not null;

    /// <summary>What was paid and not confirmed, with its receipt.</summary>
    public Dictionary<PlatformProduct, string> Pending { get; } = [];

    public void Initialize(IReadOnlyList<RawProduct> wanted, IStoreListener newListener)
    {
        listener = newListener;
        if (FailsToStart)
        {
            listener.OnInitializeFailed(InitializationFailureReason.AppNotKnown, "");
            return;
        }

        // The listener hears that the store is ready before old receipts are replayed. The failure
        // callback can be empty because FetchProducts here ends in its success callback.
        FetchProducts(wanted, listener.OnInitialized, (_, _) => { });
        // Loops over a copy, because Report writes to Pending and may remove from it on the way.
        foreach (var (product, receipt) in Pending.ToList())
            Report(product, receipt);
    }

    public void FetchProducts(IReadOnlyList<RawProduct> wanted, Action fetched, Action<InitializationFailureReason, string> failed)
    {
        // A product named in Lacks is left out without an error, so Find gives null for it unless
        // an earlier fetch stored it.
        foreach (var (id, type) in wanted.Where(product => !Lacks.Contains(product.StoreId)))
            products[id] = new PlatformProduct(id, type, id, id.EndsWith("-sale", StringComparison.Ordinal) ? new Price(3, "shells", "3 shells") : new Price(4.99m, "shells", "4.99 shells"));
        fetched();
    }

    public PlatformProduct? Find(string productId) => products.GetValueOrDefault(productId);

    public void InitiatePurchase(PlatformProduct product, string accountId, string? profileId) => dialog = (product, accountId);

    public void ConfirmPendingPurchase(PlatformProduct product) => Pending.Remove(product);

    /// <summary>Gives the payload of the receipt.</summary>
    public string Pay()
    {
        var (product, token) = dialog!.Value;
        // The receipt is JSON nested as strings: the token sits inside the payload, and the
        // payload inside the receipt.
        var payload = JsonConvert.SerializeObject(new { json = JsonConvert.SerializeObject(new { purchaseTime = 1, token }), signature = "signed" });
        dialog = null;
        Report(product, JsonConvert.SerializeObject(new { Payload = payload, TransactionID = "1" }));
        return payload;
    }

    public void Refuse(PurchaseFailureReason reason) => listener.OnPurchaseFailed(dialog!.Value.Product, reason);

    public void Defer() => listener.OnPurchaseDeferred(dialog!.Value.Product);

    private void Report(PlatformProduct product, string receipt)
    {
        // Entered before the listener is asked, so that a confirmation made during ProcessPurchase
        // finds something to remove.
        Pending[product] = receipt;
        if (listener.ProcessPurchase(product, receipt) == PurchaseProcessingResult.Complete)
            Pending.Remove(product);
    }
}

/*
 * Registers products with the platform's store, prices packages, starts purchases and turns the
 * store's callbacks into events. SetupPackages has to run first, because purchases, names and
 * acknowledgements look products up in the store it fills. Purchase hands over to the subclass
 * through InitiatePurchase, and the result comes back later through ProcessPurchase,
 * OnPurchaseFailed or OnPurchaseDeferred. A reported success stays pending until
 * AcknowledgePurchase confirms it.
 */
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The code that the stores of all phones share.</summary>
public abstract class MobileIAPStore(IPlatformStore store, IEventBus eventBus) : IIAPStore, IStoreListener
{
    private readonly SimpleLock refreshLock = new();
    /// <summary>
    /// Keyed by store id and kept across calls, so a later SetupPackages also passes on the
    /// products of earlier ones.
    /// </summary>
    private readonly Dictionary<string, RawProduct> rawProducts = [];
    /// <summary>
    /// Ids are never removed, so a result that arrives long after the purchase was started still
    /// counts as belonging to this run.
    /// </summary>
    private readonly HashSet<string> begunProducts = [];

    /// <summary>
    /// Null until the first InitializeStore; the store's callbacks complete it and so release the
    /// waiting Refresh.
    /// </summary>
    private TaskCompletionSource? initialization;
    private bool isInitialized;
    private bool purchaseInProgress;

    protected IPlatformStore Store { get; } = store;

    /// <summary>
    /// Changes the caller's list: packages are priced in place, and those without a price are
    /// removed.
    /// </summary>
    public async Task SetupPackages(List<PackageData> packages, CancellationToken ct)
    {
        // Old prices are cleared before the store is asked, so if Refresh throws, no package keeps
        // an outdated cost.
        foreach (var package in packages)
        {
            (package.Cost, package.Sale) = (default, package.Sale with { OriginalCost = null });
            // Both ids are requested because TrySetPrice needs the regular price even when the
            // sale product is charged.
            foreach (var id in new[] { package.StoreProduct.ProductId, package.StoreProduct.ProductIdSale })
            {
                if (!string.IsNullOrEmpty(id))
                    rawProducts[id] = new RawProduct(id, package.IsSubscription ? ProductType.Subscription : ProductType.Consumable);
            }
        }

        await Refresh([.. rawProducts.Values], ct);
        packages.RemoveAll(package => !TrySetPrice(package));
    }

    public async Task Purchase(Package package, string transactionToken, CancellationToken ct)
    {
        // No await lies between this check and setting the flag, so an interleaved call on the
        // same thread can't slip in.
        if (purchaseInProgress)
            throw new PurchaseAbortedException(PurchaseFailureReason.ExistingPurchasePending);

        purchaseInProgress = true;
        try
        {
            var product = GetValidProduct(package.StoreId);
            // Recorded before the store is called, so that a callback arriving during
            // InitiatePurchase already finds the product in this run.
            begunProducts.Add(product.Id);
            await InitiatePurchase(product, transactionToken, ct);
        }
        finally
        {
            // Cleared once starting has ended, whether it worked or threw; the player may still be
            // paying at that point.
            purchaseInProgress = false;
        }
    }

    public Task AcknowledgePurchase(string productId, CancellationToken ct)
    {
        // An unavailable product throws right at the call, not through the returned task, since
        // the method isn't async.
        Store.ConfirmPendingPurchase(GetValidProduct(productId));
        return Task.CompletedTask;
    }

    public Task<string> GetProductName(string productId, CancellationToken ct) => Task.FromResult(GetValidProduct(productId).LocalizedTitle);

    public bool HasPendingPurchase() => purchaseInProgress;

    public bool WasBegunInThisRun(string productId) => begunProducts.Contains(productId);

    public void OnInitialized()
    {
        isInitialized = true;
        initialization?.TrySetResult();
    }

    /// <summary>
    /// Leaves isInitialized false, so the next Refresh initialises the store again with a new task.
    /// </summary>
    public void OnInitializeFailed(InitializationFailureReason error, string message) =>
        initialization?.TrySetException(new StoreException(error, $"The store failed to initialise: {error}: {message}"));

    /// <summary>
    /// The return value tells the store whether to close the purchase: Complete closes it without
    /// an event, Pending keeps it open until AcknowledgePurchase.
    /// </summary>
    public PurchaseProcessingResult ProcessPurchase(PlatformProduct product, string rawReceipt)
    {
        try
        {
            // Subscriptions need no receipt from the client: the store reports them to the backend itself.
            var receipt = GenerateReceipt(rawReceipt);
            if (receipt.IsExpired || product.Type == ProductType.Subscription)
                return PurchaseProcessingResult.Complete;

            eventBus.Publish(new PurchaseSucceededEvent(product.Id, receipt));
        }
        catch (Exception e)
        {
            // The method goes on to return Pending, so a purchase whose receipt could not be read
            // is not lost: the store reports it again.
            Report.Exception(new ServiceException("[Payments] Failed to complete purchase. Probably when parsing the receipt.", e));
        }
        finally
        {
            purchaseInProgress = false;
        }

        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(PlatformProduct product, PurchaseFailureReason reason, string message = "")
    {
        var cause = ErrorTranslator.Translate(reason);
        eventBus.Publish(new PurchaseFailedEvent(product.Id, new PaymentStoreException(cause, $"[Payments] {product.Id} failed because {cause} - message: {message}")));
        purchaseInProgress = false;
    }

    public void OnPurchaseDeferred(PlatformProduct product) => eventBus.Publish(new PurchaseDeferredNotificationEvent(product.Id));

    protected abstract Task InitiatePurchase(PlatformProduct product, string transactionToken, CancellationToken ct);

    protected abstract Receipt GenerateReceipt(string rawReceipt);

    private async Task Refresh(List<RawProduct> products, CancellationToken ct)
    {
        // Callers take turns because they share the initialization field; one that waited through
        // a successful start then only fetches missing products.
        using var held = await refreshLock.Hold(ct);
        await App.Loop.NextFrame(ct);
        // Cancelling ends the wait only; the store's own work goes on.
        await (isInitialized ? RefreshProducts(products) : InitializeStore(products)).WaitAsync(ct);
    }

    private Task InitializeStore(List<RawProduct> products)
    {
        // Assigned before Initialize, so a callback made during that call already finds a task to
        // complete.
        initialization = new TaskCompletionSource();
        Store.Initialize(products, this);
        return initialization.Task;
    }

    private Task RefreshProducts(List<RawProduct> products)
    {
        // Asks only for products the store doesn't list yet: with six known products of which five
        // are found, one is fetched.
        var missing = products.FindAll(product => Store.Find(product.StoreId) is null);
        if (missing.Count == 0)
            return Task.CompletedTask;

        var fetch = new TaskCompletionSource();
        Store.FetchProducts(missing, () => fetch.TrySetResult(), (reason, message) =>
        {
            Report.Error($"[Payments] Failed to fetch product info: {reason} | {message}");
            fetch.TrySetException(new StoreException(reason, $"Failed to fetch product info: {reason}"));
        });
        return fetch.Task;
    }

    /// <summary>Sets the price of the product that will really be charged. Gives false if the store has no price for it.</summary>
    private bool TrySetPrice(PackageData package)
    {
        // Both prices are required. If the regular one is 9.99 and the charged one 6.99, Cost
        // becomes 6.99 and OriginalCost the formatted 9.99.
        if (ExtractPrice(package.StoreProduct.ProductId) is not { } regular || ExtractPrice(package.StoreId) is not { } price)
            return false;

        (package.Cost, package.Sale) = (price, package.Sale with { OriginalCost = regular.Formatted });
        // Equal prices mean there is no discount to show, so the PriceSale flag and the original
        // cost go, while other sale flags stay.
        if (price == regular)
            package.Sale = package.Sale with { SaleType = package.Sale.SaleType & ~SaleType.PriceSale, OriginalCost = null };
        return true;
    }

    private Price? ExtractPrice(string? productId)
    {
        // An amount of zero is treated like a missing price, so the package is dropped.
        var price = productId is null ? null : Store.Find(productId)?.LocalizedPrice;
        if (price is { Amount: not 0 })
            return price;

        Report.Error($"MobileIAPStore::SetupPackages had a product \"{productId}\", with no localizedPrice. IsoCurrencyCode \"{price?.Currency}\"");
        return null;
    }

    /// <summary>
    /// A null id, an unknown product and one marked unavailable all end in the same
    /// ServiceForbiddenException.
    /// </summary>
    private PlatformProduct GetValidProduct(string? id) => id is not null && Store.Find(id) is { IsAvailable: true } product
        ? product
        : throw new ServiceForbiddenException($"Product {id} not available for purchase.");
}

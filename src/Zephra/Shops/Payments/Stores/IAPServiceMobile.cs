/*
 * Runs a phone purchase in a fixed order: the backend creates an order for the offer, its checkout
 * gives a transaction token, and the store starts the payment with that token. Product setup and
 * names go straight to the store.
 */
namespace Zephra.Shops;

/// <summary>Creates an order at the backend, and lets the phone's store collect the money.</summary>
public sealed class IAPServiceMobile(IIAPStore store, IPaymentsService payments) : IIAPService
{
    public Task SetupPackages(List<PackageData> packages, CancellationToken ct) => store.SetupPackages(packages, ct);

    public async Task Purchase(Package package, CancellationToken ct)
    {
        var orderId = await payments.CreateOrder(package.OfferId, ct);
        var transactionToken = await payments.CheckoutPaymentOrder(orderId, package.StoreId, ct);
        // A cancellation noticed here leaves the order at the backend, but the store is never
        // asked to charge.
        ct.ThrowIfCancellationRequested();
        await store.Purchase(package, transactionToken, ct);
    }

    public Task PurchaseAnonymous(Package package, CancellationToken ct) => Purchase(package, ct);

    public Task<string> GetProductName(string productId, CancellationToken ct) => store.GetProductName(productId, ct);
}

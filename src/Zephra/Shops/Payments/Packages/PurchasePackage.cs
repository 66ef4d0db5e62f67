namespace Zephra.Shops;

/// <summary>Hands a package to the page or the store, once its own rule allows it.</summary>
public sealed class PurchasePackage(IIAPService iapService)
{
    public async Task Execute(Package package, CancellationToken ct)
    {
        await package.ValidatePurchasable(ct);
        await iapService.Purchase(package, ct);
    }

    public async Task ExecuteAnonymous(Package package, CancellationToken ct)
    {
        await package.ValidatePurchasable(ct);
        await iapService.PurchaseAnonymous(package, ct);
    }
}

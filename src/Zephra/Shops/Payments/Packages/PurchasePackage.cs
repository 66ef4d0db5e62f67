namespace Zephra.Shops;

/// <summary>Checks whether the player may buy a package, and then starts the payment.</summary>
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

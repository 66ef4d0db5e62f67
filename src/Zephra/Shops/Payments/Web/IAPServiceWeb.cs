/*
 * Sells packages through a web page: Purchase gets a credential, then opens the checkout with the
 * offer and the player's details in the query. PurchaseAnonymous opens the same page without them.
 * Both end once the page is requested, not when it is paid.
 */
using Zephra.Account;

namespace Zephra.Shops;

/// <summary>Opens the backend's checkout page in the browser. The outcome arrives only through the backend's notifications.</summary>
public sealed class IAPServiceWeb(IPaymentPages pages, IPaymentsService payments) : IIAPService
{
    private const string Checkout = "Initialize";

    /// <summary>
    /// Nothing is registered or priced here, so the list keeps all its packages.
    /// </summary>
    public Task SetupPackages(List<PackageData> packages, CancellationToken ct) => Task.CompletedTask;

    public async Task Purchase(Package package, CancellationToken ct)
    {
        var credential = await pages.GetCredential(ct);
        // Read after the wait for the credential, so the query names the profile that is current
        // when the page opens.
        var profile = DataModels.Get<UserSession>().Profile;
        pages.Open(
            Checkout,
            ("offerId", package.OfferId),
            ("profileId", profile?.Id),
            ("actorName", profile?.Name),
            ("accessToken", credential),
            ("rp", Platform.OSName),
            ("ItemsGender", payments.Gender.ToString("D")));
    }

    public Task PurchaseAnonymous(Package package, CancellationToken ct)
    {
        pages.Open(Checkout, ("offerId", package.OfferId), ("rp", Platform.OSName));
        return Task.CompletedTask;
    }

    /// <summary>
    /// The error comes through the returned task, so it surfaces when the caller awaits it.
    /// </summary>
    public Task<string> GetProductName(string productId, CancellationToken ct) =>
        Task.FromException<string>(new NotSupportedException("Only a phone's store has names for products."));
}

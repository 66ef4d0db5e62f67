using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <remarks>
/// Notifications about a payment can be lost, and the player may pay much later. So once a page was opened, everything that it can change
/// is reloaded whenever the player returns to the window, until he signs out. After a reconnect only the offers are reloaded here; other
/// features reload the rest.
/// </remarks>
public sealed class PaymentPages : IPaymentPages
{
    private readonly IEventBus eventBus;
    private bool wasOpened;

    public PaymentPages(IEventBus eventBus)
    {
        this.eventBus = eventBus;
        eventBus.BindToEvent<LogoutEvent>(e => wasOpened &= e.Type != LogoutEventType.LOGGED_OUT);
        eventBus.BindToEvent<NewsMissedEvent>(_ => AfterPage((_, ct) => ReadOffers(ct)));
        App.Lifecycle.FocusChanged += isBack =>
        {
            if (isBack)
                AfterPage(CatchUp);
        };
    }

    private static UserSession Session => DataModels.Get<UserSession>();

    private static DiscoveryDataModel Discovery => DataModels.Get<DiscoveryDataModel>();

    public async Task<string> GetCredential(CancellationToken ct)
    {
        if (!await Services.LoginService.RenewAuthenticationIfExpired(ct) || Session.Token?.AccessToken is not { } token)
            throw new ServiceException("Unable to renew access token");

        return Discovery.FindPaymentCodes() is { } address
            ? await new CreatePaymentCodeRequest(address).TrySend(ct) ?? throw new ServiceException("Unable to get a code for the payment page")
            : token;
    }

    public void Open(string page, params (string Key, string? Value)[] query)
    {
        wasOpened |= Session.HasProfile();
        var values = string.Join('&', query.Select(pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value ?? "")}"));
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, $"{Discovery.GetPayments()}/{page}?{values}"));
    }

    private static async Task CatchUp(string profileId, CancellationToken ct)
    {
        await new GetWalletRequest(profileId).TrySend(ct);
        await Controllers.Get<MembershipController>().UpdateCurrentUserMembership(ct);
        await ReadOffers(ct);
    }

    private static Task ReadOffers(CancellationToken ct) => ServiceLocator.GetInstance<IPaymentsController>().SetupPackages(ct);

    private void AfterPage(Func<string, CancellationToken, Task> read)
    {
        if (wasOpened && Session.IsLoggedIn() && Session.Profile?.Id is { } profileId)
            read(profileId, Session.CancellationToken).Detach("The player may not see what he has bought");
    }
}

using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <remarks>
/// The notices of what happened on a page can be lost, and the player may take his time there. So for the rest of his session
/// all that a page can change is read again whenever he comes back to the window, and whenever his connection does.
/// </remarks>
public sealed class PaymentPages : IPaymentPages
{
    private readonly IEventBus eventBus;
    private bool wasOpened;

    public PaymentPages(IEventBus eventBus)
    {
        this.eventBus = eventBus;
        eventBus.BindToEvent<LogoutEvent>(e => wasOpened &= e.Type != LogoutEventType.LOGGED_OUT);
        eventBus.BindToEvent<PresenceEvent>(e => OnReturn(e.Type == PresenceEventType.AUTHENTICATION_SUCCESS));
        App.Lifecycle.FocusChanged += OnReturn;
    }

    private static UserSession Session => DataModels.Get<UserSession>();

    private static DiscoveryDataModel Discovery => DataModels.Get<DiscoveryDataModel>();

    public async Task<string> GetCredential(CancellationToken ct)
    {
        if (!await Services.LoginService.RenewAuthenticationIfExpired(ct) || Session.Token?.AccessToken is not { } token)
            throw new ServiceException("Unable to renew access token");

        return Discovery.FindPaymentCodes() is { } address
            ? await new CreatePaymentCodeRequest(address).Send(ct) ?? throw new ServiceException("Unable to get a code for the payment page")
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
        await new GetWalletRequest(profileId).Send(ct);
        await Controllers.Get<MembershipController>().UpdateCurrentUserMembership(ct);
        await ServiceLocator.GetInstance<IPaymentsController>().SetupPackages(ct);
    }

    private void OnReturn(bool isBack)
    {
        if (isBack && wasOpened && Session.IsLoggedIn() && Session.Profile?.Id is { } profileId)
            CatchUp(profileId, Session.CancellationToken).Detach("The player may not see what he has bought");
    }
}

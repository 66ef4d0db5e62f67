/*
 * Loads and holds what the account screen shows, and turns its buttons into events. The
 * constructor fills in the name at once and starts GetPersonalDetails, which asks for the legal
 * state first and for the e-mail address only if the player is not underage. Afterwards each
 * StandingEvent leads to Follow, which loads again if the legal state has changed. All this work
 * shares one cancellation token, which Dispose cancels.
 */
using Zephra.Assets;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Account;

public sealed class MyAccountViewModel : AccountPageViewModel
{
    /// <summary>
    /// Ends with the view model, so that pending requests are told to stop when the screen goes
    /// away.
    /// </summary>
    private readonly CancellationTokenSource end = new();
    private readonly IPersonalDetailsController personalDetails;
    private readonly IEventBus eventBus;

    public MyAccountViewModel(IAccount account, IPersonalDetailsController personalDetails, ILocalizationManager texts, IEventBus eventBus)
        : base(texts)
    {
        (this.personalDetails, this.eventBus) = (personalDetails, eventBus);
        Describe(account);
        // The subscription comes before the first load. Events that arrive during that load are
        // dropped by Follow, because IsLoading is still true.
        Listen<StandingEvent>(eventBus, _ => Follow(end.Token).Detach("The account does not follow the parents' answer"));
        GetPersonalDetails(end.Token).Detach("The player's details were not shown");
    }

    /// <summary>The player's e-mail address; null until it is loaded, and always null for a child.</summary>
    public string? UserEmail
    {
        get;
        private set => SetField(ref field, value);
    }

    public UnderAgeState UnderAgeState
    {
        get;
        private set => SetField(ref field, value);
    }

    /// <summary>
    /// Starts as true, so that the view shows the spinner and hides the buttons until the first
    /// load has succeeded.
    /// </summary>
    public bool IsLoading
    {
        get;
        private set => SetField(ref field, value);
    } = true;

    public void OpenGameOptions() => eventBus.Publish(new GameOptionsOpenEvent());

    public void OpenMyVip() => eventBus.Publish(new MyVipOpenEvent());

    public void OpenMoreSettings() => eventBus.Publish(new OpenMoreAccountViewEvent());

    /// <summary>Opens the page for parents. On the computer of a backend without real mails, it is the page with this player's answer.</summary>
    public void OpenParentalControlCenter()
    {
        if (LocalMail.IsOffered)
            LocalMail.OpenAnswer();
        else
            eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, DataModels.Get<DiscoveryDataModel>().GetParentalControlCenterUrl()));
    }

    public void OpenParentalEmailPopup() => eventBus.Publish(new RegistrationEvent(RegistrationEventType.RESUME_REGISTRATION_STATUS));

    /// <summary>
    /// The address may still be null here; the event then gets an empty string.
    /// </summary>
    public void ChangeEmail() => eventBus.Publish(new ShowChangeEmailEvent(UserEmail ?? ""));

    public void RegisterEmail() => eventBus.Publish(new ShowRegisterEmailEvent());

    public override void Dispose()
    {
        end.Cancel();
        base.Dispose();
    }

    /// <summary>
    /// The standing is tested before the age, and the order matters: an underage player whose
    /// standing is Waiting gives NoMail, and only one with another standing, such as Allowed, gives
    /// UnderAge. Someone of age whose standing is Allowed falls through to NotUnderage.
    /// </summary>
    private static async Task<UnderAgeState> GetUnderageState(CancellationToken ct) =>
        (await ServiceLocator.GetInstance<IPrivacyController>().GetPrivacyState(ct)).LegalState switch
        {
            { Standing: Standing.NotAsked or Standing.Waiting or Standing.Refused } => UnderAgeState.NoMail,
            { IsUnderage: true } => UnderAgeState.UnderAge,
            _ => UnderAgeState.NotUnderage,
        };

    private async Task Follow(CancellationToken ct)
    {
        // A standing can change without changing the state shown here: from NotAsked to Waiting it
        // stays NoMail, and nothing is loaded again.
        if (!IsLoading && await GetUnderageState(ct) != UnderAgeState)
            await GetPersonalDetails(ct);
    }

    private async Task GetPersonalDetails(CancellationToken ct)
    {
        try
        {
            // Set first, because the next step depends on it: the personal details are requested
            // for NotUnderage only.
            UnderAgeState = await GetUnderageState(ct);
            if (UnderAgeState == UnderAgeState.NotUnderage)
                UserEmail = (await personalDetails.GetProfileDetails(ct)).Email ?? "";
            // Comes last, so that the buttons appear only when state and address are known. After
            // a failed first load it stays true, and the screen closes instead.
            IsLoading = false;
        }
        catch (ServiceException)
        {
            // Closes the screen before the error is announced, because without these details it
            // cannot choose its buttons.
            Close();
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }
}

using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Sends a guest's answers to the backend, and opens the registration step that the backend requires next.</summary>
public sealed class RegistrationController : BaseController
{
    /// <summary>The year that is sent for all players who were born before the listed years.</summary>
    private const int EarlierYear = 2000;

    private static IPrivacyController Privacy => ServiceLocator.GetInstance<IPrivacyController>();

    private static RegistrationState State => RegistrationState.Instance;

    private static UserSession Session => DataModels.Get<UserSession>();

    public override void Initialize()
    {
        base.Initialize();
        EventBus.Instance.BindToEvent<NewsMissedEvent>(static _ => AskAgain());
        EventBus.Instance.BindToEvent<NewDayEvent>(static _ => AskAgain());
    }

    /// <param name="parentsReason">The key of the sentence that tells a child why his parents are needed now; null for the general one.</param>
    public async Task HandleRegistration(CancellationToken ct, string? parentsReason = null)
    {
        using var step = CancellationTokenSource.CreateLinkedTokenSource(ct, Session.CancellationToken);
        var legalState = (await Privacy.GetPrivacyState(step.Token)).LegalState;
        switch (legalState.State)
        {
            case LegalProcessState.Undefined or LegalProcessState.RequiresYearOfBirth:
            case not LegalProcessState.Completed when Session.Login?.IsGuest == true:
                // Somebody else may have answered for a guest before, so each registration begins with the year.
                State.MarkYear(legalState.YearOfBirth);
                Managers.ExternalAdsManager.AnalyticsStartRegistration();
                AgeSelectionPanelController.Open();
                break;
            case LegalProcessState.RequiresMonthOfBirth:
                MonthSelectionPanelController.Open();
                break;
            case var _ when Session.Login?.IsGuest == true:
                Managers.ExternalAdsManager.AnalyticsStartRegistration();
                RegisterLoginController.Open();
                break;
            default:
                State.IsUnderage = legalState.IsUnderage;
                OpenConsentStep(legalState, parentsReason);
                break;
        }
    }

    public void UpdateUserAge(AgeModel ageModel)
    {
        State.CurrentSelectedAgeModel?.Selected = false;
        State.CurrentSelectedAgeModel = ageModel;
    }

    public async Task SetUserAge(CancellationToken ct)
    {
        var chosen = State.CurrentSelectedAgeModel ?? throw new InvalidOperationException("No year of birth is chosen.");
        var year = int.TryParse(chosen.Value, CultureInfo.InvariantCulture, out var number) ? number : EarlierYear;
        State.CurrentYearOfBirth = new DateTime(year, 12, 31);
        var known = (await Privacy.GetPrivacyState(ct)).LegalState;
        try
        {
            State.IsUnderage = await Privacy.GetUnderageForYearOfBirth(year, ct);
        }
        catch (LegalStepRefusedException refusal) when (known.State > LegalProcessState.RequiresYearOfBirth)
        {
            // Not every backend lets somebody answer again. Then the first answer counts, but no child may go on as a grown-up. Who comes of age this year may
            // still be one, but where the first year is not told, he may also only have repeated it.
            var latest = CurrentServerTime.UtcNow.Year - known.Policy.MinAge;
            if (!known.IsUnderage && year != known.YearOfBirth && (year > latest || (year == latest && known.YearOfBirth is not null)))
            {
                PublishFailure(refusal.Message, "ZEP_YOB_STAYS");
                return;
            }

            State.IsUnderage = known.IsUnderage;
        }

        State.KnowsMonth = (await Privacy.GetPrivacyState(ct)).LegalState.State == LegalProcessState.RequiresParentalEmail;
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.USER_AGE_VALIDATED));
    }

    /// <summary>Gives false if no month is chosen.</summary>
    public async Task<bool> SetUserMonth(CancellationToken ct)
    {
        if (State.CurrentSelectedMonthModel is not { } month)
            return false;

        State.IsUnderage = await Privacy.GetUnderageForMonthOfBirth(month.MonthInYear, ct);
        return true;
    }

    public async Task RegisterUser(RegistrationData registrationData, CancellationToken ct)
    {
        // Repeat an earlier update that got no answer: only its answer tells which password is valid now.
        if (State.UnansweredUpdate is { } earlier && !await earlier.HasArrived(ct))
            await earlier.TrySend(ct);

        var session = Session;
        var update = Services.LoginService.UpdateLogin(
            session.Login?.Id, session.Profile?.Id, registrationData.Username, isGuest: false, session.Login?.Password, registrationData.Password);
        var response = await update.TrySend(ct);
        if (await update.HasArrived(ct))
            response = new UpdateLoginResponse(session.Login);
        State.UnansweredUpdate = response?.Login is null && update.MayHaveArrived ? update : null;
        if (response?.Login is not { } login)
        {
            PublishFailure(ReadReason(response?.ErrorMessage));
            return;
        }

        // The history finds a login by id and name, so the old entry must be renamed first.
        var history = DataModels.Get<LoginHistoryDataModel>();
        history.UpdateLoginName(login.Id, login.LoginName!);
        history.AddOrUpdateLogin(login, session.Token?.RefreshToken);

        // The old access token still marks the player as a guest.
        await Controllers.Get<LoginController>().RefreshToken(session.Token?.RefreshToken, session.Profile?.Id, ct);
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_SUCCESSFUL));
    }

    public async Task<bool> SetParentEmail(string parentEmail, CancellationToken ct)
    {
        if (!await Privacy.SetUserParentEmail(parentEmail, ct))
            return false;

        State.ParentEmail = parentEmail;
        return true;
    }

    public async Task AcceptTerms(CancellationToken ct)
    {
        if (State.UserAcceptedTerms)
            return;

        State.UserAcceptedTerms = await Privacy.SetUserAcceptedTerms(ct);
        await Privacy.UpdatePrivacyState(ct);
    }

    /// <param name="reason">The reason, for the log.</param>
    /// <param name="explanation">The key of what the player reads; null for the general text.</param>
    internal static void PublishFailure(string? reason, string? explanation = null) => EventBus.Instance.Publish(new RegistrationEvent(
        RegistrationEventType.REGISTRATION_FAILED, new RegistrationPayload { RegistrationError = reason, FailureKey = explanation }));

    /// <summary>
    /// Renews what the player may do. A parent may have agreed while the connection was lost, and a child can come of age when a month begins.
    /// </summary>
    private static void AskAgain()
    {
        if (Session.IsLoggedIn())
            Privacy.UpdatePrivacyState(Session.CancellationToken).Detach("The player does not know what he may do now");
    }

    private static void OpenConsentStep(UserLegalState legalState, string? parentsReason)
    {
        switch (legalState.State)
        {
            case LegalProcessState.RequiresParentalEmail:
            case var _ when legalState.Standing == Standing.NotAsked:
                ParentMailController.Open(parentsReason);
                break;
            case LegalProcessState.RequiresTermsAndConditionsAccepted:
                EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.SHOW_TERMS_AND_CONDITIONS));
                break;
            case LegalProcessState.RequiresTermsAndConditionsAcceptedByParent:
                State.ParentEmail ??= legalState.ParentsAddress;
                PermissionPopupController.Open(parentsReason);
                break;
            case LegalProcessState.RequiresTermsAndConditionsAcceptedNowOfAge:
                EventBus.Instance.Publish(new ComingOfAgeEvent());
                break;
        }
    }

    private static string? ReadReason(string? error)
    {
        try
        {
            return (JObject.Parse(error ?? "")["reasonPhrase"] as JValue)?.Value as string;
        }
        catch (JsonException)
        {
            return error;
        }
    }
}

using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Caches the player's privacy state while he is signed in, and updates it when the backend reports changes.</summary>
public sealed class PrivacyService : IPrivacyService
{
    private const string CacheRegion = "Privacy";
    private const string ParentAcceptance = "ParentAcceptance";

    private readonly ICache cache;

    public PrivacyService(ICacheProvider cacheProvider)
    {
        cache = cacheProvider.SessionCache;
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationPermissionChangedPayload>(
            NotificationName.FeaturePermissionChangedEvent, news => OnPermissionChanged(news).Detach("A new permission is not known"));
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationAcceptedTAndCPayload>(
            NotificationName.AcceptedTermsAndConditions, news => OnAcceptedTerms(news).Detach("The player was not told of his parent's permission"));
    }

    public Action? PermissionsUpdated { get; set; }

    private static UserSession Session => DataModels.Get<UserSession>();

    public async Task<UserPrivacyState> GetPrivacyState(bool refresh, CancellationToken ct)
    {
        if (refresh)
            cache.RemoveItem(UserPrivacyState.PrivacyStateCacheKey, CacheRegion);
        return cache.GetValue<UserPrivacyState>(UserPrivacyState.PrivacyStateCacheKey, CacheRegion) ?? await UpdatePrivacyState(ct);
    }

    public async Task<bool> UserCompletedRegistration(CancellationToken ct) =>
        (await GetPrivacyState(refresh: false, ct)).LegalState.State == LegalProcessState.Completed;

    public async Task<bool> UserIsUnderage(CancellationToken ct) => (await GetPrivacyState(refresh: false, ct)).LegalState.IsUnderage;

    public async Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct) =>
        (await GetPrivacyState(refresh: false, ct)).GetPermissionForFeature(featureName);

    public Task SetYearOfBirth(int year, CancellationToken ct) => Change(new SetYearOfBirthEdgeRequest(year), ct);

    public Task SetMonthOfBirth(int month, CancellationToken ct) => Change(new SetMonthOfBirthEdgeRequest(month), ct);

    public async Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct)
    {
        await Change(new SetParentalEmailEdgeRequest(parentEmail), ct);
        return true;
    }

    public async Task<bool> SetUserAcceptedTerms(CancellationToken ct)
    {
        await Change(new SetUserAcceptTermsEdgeRequest(), ct);
        return true;
    }

    /// <summary>Throws if the player has signed out meanwhile, because his age and permissions must not be applied to the next player.</summary>
    private static async Task<T> Ask<T>(ServiceBaseRequest<T> request, CancellationToken ct)
    {
        var sessionEnd = Session.CancellationToken;
        try
        {
            return await request.Send(ct);
        }
        finally
        {
            sessionEnd.ThrowIfCancellationRequested();
        }
    }

    private async Task<UserPrivacyState> UpdatePrivacyState(CancellationToken ct)
    {
        var state = (await Ask(new GetPrivacyStateEdgeRequest(), ct)).ReadPrivacyState();
        cache.SetValue(UserPrivacyState.PrivacyStateCacheKey, state, CacheRegion);
        Announce();
        return state;
    }

    private async Task Change(SetPrivacyDataEdgeRequestBase request, CancellationToken ct)
    {
        var legalState = (await Ask(request, ct)).ReadLegalState();
        (await GetPrivacyState(refresh: false, ct)).LegalState = legalState;
    }

    private void Announce() => Receivers.Tell(PermissionsUpdated, static receiver => receiver());

    /// <summary>The keys of what a child reads after its parents' answer; null for news that is not about that.</summary>
    private static (string Header, string Body)? WordsFor(string? answer) => answer switch
    {
        ParentAcceptance => ("ZEP_REGISTER_SUCCESS_TITLE", "ZEP_YOU_GOT_PARENTAL_PERMISSION"),
        "ParentAcceptanceAgain" => ("ZEP_REGISTER_SUCCESS_TITLE", "ZEP_PARENTS_SAID_YES_AGAIN"),
        "ParentRefusal" => ("ZEP_PARENTS_SAID_NO_TITLE", "ZEP_PARENTS_SAID_NO"),
        "ParentWithdrawal" => ("ZEP_PARENTS_SAID_NO_TITLE", "ZEP_PARENTS_TOOK_BACK"),
        "AccountTakenBack" => ("ZEP_ALMOST_THERE", "ZEP_ACCOUNT_TAKEN_BACK"),
        _ => null,
    };

    private async Task OnPermissionChanged(PresenceNotificationPermissionChangedPayload news)
    {
        if (news.Name is null || news.LoginId != Session.Login?.Id)
            return;

        (await GetPrivacyState(refresh: false, CancellationToken.None)).Permissions[news.Name] = UserFeaturePermissionResponse.ReadPermissionState(news.Value);
        Announce();
    }

    private async Task OnAcceptedTerms(PresenceNotificationAcceptedTAndCPayload news)
    {
        if (WordsFor(news.AcceptanceType) is not { } words)
            return;

        // A new connection tells once more what the child has not read yet.
        var (standing, session) = (DataModels.Get<StandingModel>(), Session.CancellationToken);
        if (standing.UnreadAnswer == news.AcceptanceType)
            return;

        try
        {
            standing.UnreadAnswer = news.AcceptanceType;
            await ShowAnswer(words, () => standing.UnreadAnswer == news.AcceptanceType);
        }
        finally
        {
            if (standing.UnreadAnswer == news.AcceptanceType)
                standing.UnreadAnswer = null;
        }

        // Who has left before he has read it hears of it when he comes back.
        if (session.IsCancellationRequested)
            return;

        PresenceConnection.Instance.ConfirmRead(news);
        if (news.AcceptanceType == ParentAcceptance)
            EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_SUCCESS_POPUP_CLOSED));
    }

    private async Task ShowAnswer((string Header, string Body) words, Func<bool> isUnread)
    {
        await GetPrivacyState(refresh: true, CancellationToken.None);
        UnderageEmailSubmittedPresenter.Dismiss();
        PermissionPopupController.Dismiss();
        ParentMailController.Dismiss();
        await ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Yes, _ => Task.FromResult(isUnread()), token => GenericPopupBuilder.Create()
            .WithHeader(words.Header)
            .WithBody(words.Body)
            .WithAcceptButton("OK")
            .WithCloseOnOverlayClick()
            .OpenAndWait(PersistentState.NOT_PERSISTANT, token));
    }
}

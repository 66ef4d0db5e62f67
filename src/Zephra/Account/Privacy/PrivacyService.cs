/*
 * Answers questions about the player from one shared UserPrivacyState in the session cache, and
 * asks the backend only if that is missing or marked as old. Changes go through Change, which
 * sends a request and puts the returned legal state into the shared object. Presence news changes
 * single permissions in the same object. Both kinds of request pass through Ask, which ties them
 * to the current session. PermissionsUpdated is raised after a fetch is stored and after
 * permission news.
 */
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Caches the player's privacy state while he is signed in, and updates it when the backend reports changes.</summary>
public sealed class PrivacyService : IPrivacyService
{
    private const string CacheRegion = "Privacy";

    private readonly ICache cache;

    /// <summary>Whether the next reader asks the backend, though something is known.</summary>
    private bool isOld;

    /// <summary>
    /// Numbers the fetches in the order they are sent, so that late answers can be recognised.
    /// </summary>
    private int lastQuestion;

    /// <summary>The newest question whose answer is known. An answer to an older one may come later.</summary>
    private int lastAnswered;

    public PrivacyService(ICacheProvider cacheProvider)
    {
        cache = cacheProvider.SessionCache;
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationPermissionChangedPayload>(
            NotificationName.FeaturePermissionChangedEvent, news => OnPermissionChanged(news).Detach("A new permission is not known"));
    }

    public Action? PermissionsUpdated { get; set; }

    public UserPrivacyState? Known => cache.GetValue<UserPrivacyState>(UserPrivacyState.PrivacyStateCacheKey, CacheRegion);

    private static UserSession Session => DataModels.Get<UserSession>();

    public async Task<UserPrivacyState> GetPrivacyState(bool refresh, CancellationToken ct)
    {
        // The mark is only ever set here, not cleared: if the fetch fails, the next reader asks
        // the backend again even with refresh false.
        isOld |= refresh;
        return !isOld && Known is { } known ? known : await UpdatePrivacyState(ct);
    }

    public async Task<bool> UserCompletedRegistration(CancellationToken ct) =>
        (await GetPrivacyState(refresh: false, ct)).LegalState.State == LegalProcessState.Completed;

    public async Task<bool> UserIsUnderage(CancellationToken ct) => (await GetPrivacyState(refresh: false, ct)).LegalState.IsUnderage;

    public async Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct) =>
        (await GetPrivacyState(refresh: false, ct)).GetPermissionForFeature(featureName);

    public Task SetYearOfBirth(int year, CancellationToken ct) => Change(new SetYearOfBirthEdgeRequest(year), ct);

    public Task SetMonthOfBirth(int month, CancellationToken ct) => Change(new SetMonthOfBirthEdgeRequest(month), ct);

    /// <summary>
    /// The result is true whenever the method returns; a refusal reaches the caller as an
    /// exception.
    /// </summary>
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
        // Taken before the request is sent, because afterwards Session may already belong to
        // another player.
        var sessionEnd = Session.CancellationToken;
        try
        {
            return await request.Send(ct);
        }
        finally
        {
            // In the finally block it also replaces an error of the request, so after a sign-out
            // the caller sees a cancellation and not a ServiceException.
            sessionEnd.ThrowIfCancellationRequested();
        }
    }

    private async Task<UserPrivacyState> UpdatePrivacyState(CancellationToken ct)
    {
        var question = ++lastQuestion;
        var state = (await Ask(new GetPrivacyStateEdgeRequest(), ct)).ReadPrivacyState();
        // Example: fetches 1 and 2 are under way and 2 is answered first, so lastAnswered is 2.
        // When answer 1 arrives, 1 < 2 holds and the cached state from fetch 2 is returned instead
        // of being overwritten.
        if (question < lastAnswered && Known is { } newer)
            return newer;

        lastAnswered = question;
        // Stored before Announce, so that receivers who call GetPrivacyState at once get the new
        // state without another fetch.
        cache.SetValue(UserPrivacyState.PrivacyStateCacheKey, state, CacheRegion);
        isOld = false;
        Announce();
        return state;
    }

    private async Task Change(SetPrivacyDataEdgeRequestBase request, CancellationToken ct)
    {
        // Read before sending, as a plain enum value, because the shared object may change during
        // the wait. It is null if nothing is cached.
        var before = Known?.LegalState.State;
        try
        {
            // The answer holds only the legal state, so the permissions in the shared object stay
            // as they are. If nothing is cached, the whole state is fetched first.
            var legalState = (await Ask(request, ct)).ReadLegalState();
            (await GetPrivacyState(refresh: false, ct)).LegalState = legalState;
        }
        catch (ServiceException) when (request.MayHaveArrived)
        {
            // If the backend has taken what it did not answer, it requires another step.
            isOld = true;
            // Example: before is RequiresYearOfBirth. If the refetched state is
            // RequiresMonthOfBirth, the year was taken and the error is swallowed; if it is still
            // RequiresYearOfBirth, the error goes to the caller. Without a known earlier step
            // nothing can be compared, so it is thrown.
            if (before is null || (await GetPrivacyState(refresh: false, ct)).LegalState.State == before)
                throw;
        }
    }

    private void Announce() => Receivers.Tell(PermissionsUpdated, static receiver => receiver());

    private async Task OnPermissionChanged(PresenceNotificationPermissionChangedPayload news)
    {
        // News without a feature name has no key to store under, and news for another login must
        // not change this player's permissions.
        if (news.Name is null || news.LoginId != Session.Login?.Id)
            return;

        (await GetPrivacyState(refresh: false, CancellationToken.None)).Permissions[news.Name] = UserFeaturePermissionResponse.ReadPermissionState(news.Value);
        // The permission was changed inside the cached object, which raises nothing by itself.
        Announce();
    }
}

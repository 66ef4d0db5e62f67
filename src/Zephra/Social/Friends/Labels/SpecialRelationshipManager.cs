/*
 * Mirrors the label state of the player's friends in two places: the request lists here, and the
 * label list in each friend's profile. Changes come from the full friend list, from presence
 * messages and from the player's own actions, which first go through the owner's Change. Single
 * changes end in Set, which updates lists and profile together, and only then is the owner told to
 * raise the added or removed event. The payload handlers and the player's actions may report the
 * same change, so Set replaces entries instead of adding to them.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Keeps the player's unanswered label requests, and stores labels and requests in his friends' profiles.</summary>
internal sealed class SpecialRelationshipManager
{
    private readonly RelationshipManager owner;

    // One entry per request, so a friend with two requests is listed twice.
    private readonly List<RelationObject> labelRequestsIn = [];
    private readonly List<RelationObject> labelRequestsOut = [];

    /// <summary>
    /// Deleted and rejected requests share one handler, because both simply take the label away. An
    /// accepted request needs its own, as the label stays and only its state changes.
    /// </summary>
    public SpecialRelationshipManager(RelationshipManager owner)
    {
        this.owner = owner;
        Presence.Register<LabelRequestCreatedPayload>(OnLabelRequestCreated);
        Presence.Register<LabelRequestDeletedPayload>(OnLabelRequestEnded);
        Presence.Register<LabelRequestAcceptedPayload>(OnLabelRequestAccepted);
        Presence.Register<LabelRequestRejectedPayload>(OnLabelRequestEnded);
        Presence.Register<LabelDeletedPayload>(OnLabelDeleted);
    }

    private static ProfileRelationshipService Service => Services.ProfileRelationshipService;

    /// <summary>
    /// Empties only the request lists; labels in the profiles stay, and no event is raised.
    /// </summary>
    public void Reset()
    {
        labelRequestsIn.Clear();
        labelRequestsOut.Clear();
    }

    /// <summary>
    /// Stores the labels and label requests that came with the list of all friends. Who has the same as before keeps his list object, by which screens
    /// see whether something has changed.
    /// </summary>
    public void SetLabels(RelationObject[] friends)
    {
        foreach (var friend in friends)
        {
            var profile = ProfileManager.Instance.GetOrCreateProfile(friend.Id);
            // Labels are compared as a set of records, by name and state, so their order does not
            // matter. A "bestFriends" label that went from RequestIn to None counts as different
            // and brings in the new list.
            if (profile?.LabelRelationObjects?.ToHashSet().SetEquals(friend.LabelRelationObjects ?? []) != true)
                profile?.LabelRelationObjects = friend.LabelRelationObjects;
        }

        SetRelationshipsRequestIn(Requests(SpecialRelationRequest.RequestIn));
        SetRelationshipsRequestOut(Requests(SpecialRelationRequest.RequestOut));

        // Makes one entry per matching label: a friend who asked for both "bestFriends" and
        // "sweetHearts" gives two entries with the same id.
        List<RelationObject> Requests(SpecialRelationRequest kind) =>
        [
            .. from friend in friends
               from label in friend.LabelRelationObjects ?? []
               where label.SpecialRelationRequestState == kind
               select new RelationObject { Id = friend.Id, LabelRelationObjects = [label] },
        ];
    }

    public void SetRelationshipsRequestIn(List<RelationObject> requests) => SetRelationships(labelRequestsIn, requests);

    public void SetRelationshipsRequestOut(List<RelationObject> requests) => SetRelationships(labelRequestsOut, requests);

    /// <summary>Removes all labels and label requests of a player who is no longer a friend.</summary>
    public void RemoveAllLabels(string profileId)
    {
        var profile = ProfileManager.Instance.GetOrCreateProfile(profileId)!;
        // RemoveAll gives the number of removed entries, so the sum tells whether there was any
        // request in either direction.
        var requests = labelRequestsIn.RemoveAll(entry => entry.Id == profileId) + labelRequestsOut.RemoveAll(entry => entry.Id == profileId);
        var hadAny = requests > 0 || profile.LabelRelationObjects is { Count: > 0 };
        // Cleared before the event, so that its handlers see the profile without labels. The event
        // comes once, however many labels were removed.
        profile.LabelRelationObjects = null;
        if (hadAny)
            owner.InvokeOnSpecialRelationshipRemoved(profileId);
    }

    /// <summary>
    /// If the change fails, it returns quietly and leaves the labels as they are; accepting throws
    /// in that case, and removing reports an error.
    /// </summary>
    public async Task RequestSpecialLabel(string profileId, string label, CancellationToken ct)
    {
        if (!await owner.Change(Service.RequestLabel(profileId, label), () => Find(profileId, label) is not null, ct))
            return;

        // The friend may have answered, or asked for the same, before the service's response arrived; then they have the label already.
        if (!IsAgreed(profileId, label))
            AddSpecialRelationShip(profileId, label, SpecialRelationRequest.RequestOut);
    }

    /// <summary>
    /// Throws if the change fails, so the caller learns that the label was not agreed on. On
    /// success the request leaves the incoming list and the label's state becomes None.
    /// </summary>
    public async Task AcceptSpecialFriendRequest(string profileId, string label, string requestId, CancellationToken ct)
    {
        if (!await owner.Change(Service.AcceptIncomingLabel(profileId, requestId), () => IsAgreed(profileId, label), ct))
            throw new ServiceException("A friend's request for a label was not accepted.");

        AcceptedSpecialRelationShip(profileId, label);
    }

    /// <summary>
    /// Without a profile id, this reports an error and completes without sending anything.
    /// </summary>
    public async Task RejectInComingSpecialFriendRequest(string? profileId, string requestId, string label, CancellationToken ct)
    {
        if (IsGiven(profileId))
            await RemoveAfter(Service.RejectIncomingLabel(profileId!, requestId), profileId!, label, ct);
    }

    /// <summary>
    /// The player's own id is skipped silently, since the first test ends the condition; only an
    /// empty id is reported.
    /// </summary>
    public async Task CancelOutGoingSpecialFriendRequest(string? profileId, string requestId, string label, CancellationToken ct)
    {
        if (profileId != ServiceHelper.CurrentProfileId && IsGiven(profileId))
            await RemoveAfter(Service.CancelOutgoingLabel(profileId!, requestId), profileId!, label, ct);
    }

    /// <summary>
    /// Removes a label by its name, so unlike rejecting and cancelling it needs no request id.
    /// </summary>
    public Task RemoveSpecialFriendLabelRequest(string profileId, string label, CancellationToken ct) =>
        RemoveAfter(Service.RemoveLabel(profileId, label), profileId, label, ct);

    /// <summary>Gives one page of requests; the first page is 0. All are returned if the page size is below 1 or the page below 0.</summary>
    public List<RelationObject>? GetKnownProfilesLabel(SpecialRelationRequest kind, int pageSize, int page) =>
        SetOf(kind) is { } set ? [.. RelationshipManager.PageOf(set, pageSize, page)] : null;

    /// <summary>
    /// Ids are made distinct before paging, so that a friend with two requests does not fill two
    /// places. With entries A, A, B and a page size of 2, the first page holds A and B. An empty
    /// page asks for no profiles.
    /// </summary>
    public async Task<Profile[]> GetKnownProfilesWithLabel(SpecialRelationRequest kind, int pageSize, int page, CancellationToken ct)
    {
        var ids = RelationshipManager.PageOf((SetOf(kind) ?? []).Select(entry => entry.Id).Distinct(), pageSize, page).ToList();
        return ids.Count == 0 ? [] : [.. await ProfileManager.Instance.GetProfilesFromCacheOrService(ids, ct)];
    }

    private static bool IsGiven(string? profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            Report.Error("A request for a special friendship names no player");
        return !string.IsNullOrEmpty(profileId);
    }

    /// <summary>
    /// Finds the label whether it is agreed on or only requested; callers that need an agreement
    /// use IsAgreed.
    /// </summary>
    private static LabelRelationObject? Find(string profileId, string label) =>
        ProfileManager.Instance.GetOrCreateProfile(profileId)?.LabelRelationObjects?.Find(known => known.Label == label);

    private static bool IsAgreed(string profileId, string label) => Find(profileId, label) is { SpecialRelationRequestState: SpecialRelationRequest.None };

    /// <summary>
    /// Picks the side that is not the player, because ended requests may have been sent by either.
    /// If he is neither sender nor receiver, there is no other and the result is null.
    /// </summary>
    private static string? OtherIn(LabelRequestEndedPayload news) =>
        news.FromProfile == ServiceHelper.CurrentProfileId ? news.ToProfile : news.ToProfile == ServiceHelper.CurrentProfileId ? news.FromProfile : null;

    private void OnLabelRequestCreated(LabelRequestCreatedPayload news) =>
        AddSpecialRelationShip(news.ProfileId, news.LabelResourceIdentifier, SpecialRelationRequest.RequestIn);

    private void OnLabelRequestAccepted(LabelRequestAcceptedPayload news) => AcceptedSpecialRelationShip(OtherIn(news), news.LabelResourceIdentifier);

    private void OnLabelRequestEnded(LabelRequestEndedPayload news) => RemoveSpecialRelationship(OtherIn(news), news.LabelResourceIdentifier);

    private void OnLabelDeleted(LabelDeletedPayload news) => RemoveSpecialRelationship(news.ProfileId, news.LabelResourceIdentifier);

    /// <summary>
    /// Shared end of rejecting, cancelling and removing. The check passed to Change holds once the
    /// label is gone from the profile, for example through a presence message.
    /// </summary>
    private async Task RemoveAfter(RelationshipChangeRequest request, string profileId, string label, CancellationToken ct)
    {
        if (await owner.Change(request, () => Find(profileId, label) is null, ct))
            RemoveSpecialRelationship(profileId, label);
        else
            Report.Error("Failed to delete special relationship");
    }

    /// <summary>
    /// Also used for agreed labels, with the state None, so an acceptance raises the added event as
    /// well.
    /// </summary>
    private void AddSpecialRelationShip(string? profileId, string? label, SpecialRelationRequest state)
    {
        if (Set(profileId, label, new LabelRelationObject { Label = label, SpecialRelationRequestState = state }))
            owner.InvokeOnSpecialRelationshipAdded(profileId!);
    }

    private void AcceptedSpecialRelationShip(string? profileId, string? label) => AddSpecialRelationShip(profileId, label, SpecialRelationRequest.None);

    private void RemoveSpecialRelationship(string? profileId, string? label)
    {
        if (Set(profileId, label, null))
            owner.InvokeOnSpecialRelationshipRemoved(profileId!);
    }

    /// <summary>
    /// Sets or removes one of a friend's labels; he can have each label only once. The profile gets a new list object, so that screens are
    /// notified of the change.
    /// </summary>
    private bool Set(string? profileId, string? label, LabelRelationObject? present)
    {
        if (ProfileManager.Instance.GetOrCreateProfile(profileId) is not { } profile)
            return false;

        // Old requests for this label are dropped in both directions first, so a label is never
        // listed as both incoming and outgoing.
        labelRequestsIn.RemoveAll(IsThatRequest);
        labelRequestsOut.RemoveAll(IsThatRequest);
        var labels = profile.LabelRelationObjects?.FindAll(other => other.Label != label) ?? [];
        if (present is not null)
        {
            labels.Add(present);
            // Only requests have a list. When an incoming "bestFriends" is accepted, it was
            // removed above, and SetOf gives null for None, so it remains only in the profile.
            SetOf(present.SpecialRelationRequestState)?.Add(new RelationObject { Id = profileId, LabelRelationObjects = [present] });
        }

        owner.CountChange();
        profile.LabelRelationObjects = labels;
        // True also if there was no such label to remove; false only means that no profile was
        // found.
        return true;

        bool IsThatRequest(RelationObject entry) => entry.Id == profileId && entry.LabelRelationObjects!.Exists(other => other.Label == label);
    }

    /// <summary>
    /// Replaces a whole list without touching the profiles. The old entries are copied before
    /// clearing, since their removed events are raised last, and all handlers already see the new
    /// list.
    /// </summary>
    private void SetRelationships(List<RelationObject> set, List<RelationObject> requests)
    {
        var former = set.ToList();
        set.Clear();
        set.AddRange(requests);
        requests.ForEach(entry => owner.InvokeOnSpecialRelationshipAdded(entry.Id!));
        former.ForEach(entry => owner.InvokeOnSpecialRelationshipRemoved(entry.Id!));
    }

    /// <summary>
    /// Agreed labels are kept only in the profiles, so None has no list and gives null.
    /// </summary>
    private List<RelationObject>? SetOf(SpecialRelationRequest kind) => kind switch
    {
        SpecialRelationRequest.RequestIn => labelRequestsIn,
        SpecialRelationRequest.RequestOut => labelRequestsOut,
        _ => null,
    };
}

namespace Zephra.Social;

/// <summary>Lists the unanswered label requests that were sent or received. A friend with several requests appears several times.</summary>
public abstract class LabelRequestsDataProvider(SpecialRelationRequest kind) : FriendsBrowserDataProviderBase
{
    protected override async Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct)
    {
        var requests = Relationships.GetKnownProfilesLabel(kind, PageSize, pageId) ?? [];
        var friends = await ProfileManager.Instance.GetProfilesFromCacheOrService(requests.Select(request => request.Id).Distinct(), ct);
        return new(pageId + 1,
        [
            .. from request in requests
               join friend in friends on request.Id equals friend.Id
               from label in request.LabelRelationObjects ?? []
               select new FriendsBrowserRelationObject(friend, label),
        ]);
    }
}

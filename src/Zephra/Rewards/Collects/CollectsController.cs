/*
 * Offers the collects service to callers through interface types. Most calls pass straight on, and
 * their results are spread into new lists because a List of records cannot be used as a List of
 * interfaces. The copy also keeps a caller's changes to its list out of the service's list.
 * Caching, paging and claiming stay in the service.
 */
namespace Zephra.Rewards;

public sealed class CollectsController(ICollectsService service) : ICollectsController
{
    public async Task<List<IItemCollect>> GetItemCollects(bool forceFetch, CancellationToken token) =>
        [.. await service.GetItemCollects(forceFetch, token)];

    public async Task<List<IItemCollect>> GetMoreItemCollects(CancellationToken token) => [.. await service.GetMoreItemCollects(token)];

    public async Task<List<IItemCollect>> GetMoreItemCollectsByType(string? collectType, CancellationToken token) =>
        [.. await service.GetMoreItemCollectsByType(collectType, token)];

    public async Task<List<IItemCollect>> GetItemCollectsByType(string? collectType, bool forceUpdate, CancellationToken token) =>
        [.. await service.GetItemCollectsByType(collectType, forceUpdate, token)];

    public async Task<List<IProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken token) =>
        [.. await service.GetProgressionCollects(forceFetch, token)];

    public async Task<List<IProgressionCollect>> Claim(string[] collectTypes, CancellationToken token) => [.. await service.Claim(collectTypes, token)];

    public Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken token) =>
        service.ClaimSingleCollectFromGroup(groupId, childId, token);

    public async Task<List<IProgressionChildren>> GetMoreChildrenProgressionCollects(string? groupId, CancellationToken token) =>
        [.. await service.GetMoreChildrenProgressionCollects(groupId, token)];

    public async Task<List<IProgressionChildren>?> GetMoreChildrenProgressionCollects(IReadOnlyCollection<string?> candidates, CancellationToken token)
    {
        var collects = await service.GetProgressionCollects(forceFetch: false, token);
        // The order of the collects decides, not that of the candidates: with candidates B, A and
        // collects A, B that both have a token, A is paged. Null tells that no candidate has a
        // page left, while an empty list can still come from a page without grants.
        var unfinished = collects.Find(collect => candidates.Contains(collect.ChildGroupId) && !string.IsNullOrEmpty(collect.ChildrenPaginationToken));
        return unfinished is null ? null : await GetMoreChildrenProgressionCollects(unfinished.ChildGroupId, token);
    }

    public async Task<bool> HasAnyCollects(CancellationToken token)
    {
        // Both loads are started before either is awaited, and WhenAll waits for both even if one
        // fails. The later awaits only read finished results.
        var progression = service.GetProgressionCollects(forceFetch: false, token);
        var items = service.GetItemCollects(forceFetch: false, token);
        await Task.WhenAll(progression, items);
        return (await progression).Count > 0 || (await items).Count > 0;
    }
}

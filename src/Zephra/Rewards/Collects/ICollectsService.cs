using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>The rewards that wait for the player at the backend. Whatever fails raises a <see cref="ServiceException"/>.</summary>
public interface ICollectsService
{
    /// <summary>The pages that are loaded; the first one anew where they are old or the caller insists.</summary>
    Task<List<ItemCollect>> GetItemCollects(bool forceFetch, CancellationToken ct);

    /// <summary>The next page alone; empty after the last.</summary>
    Task<List<ItemCollect>> GetMoreItemCollects(CancellationToken ct);

    /// <summary>All types share their pages, so this one may be empty although a later one is not.</summary>
    Task<List<ItemCollect>> GetMoreItemCollectsByType(string? collectType, CancellationToken ct);

    Task<List<ItemCollect>> GetItemCollectsByType(string? collectType, bool forceUpdate, CancellationToken ct);

    Task<List<ProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken ct);

    /// <summary>The next page alone, which also joins the children of its collect.</summary>
    Task<List<ProgressionChildren>> GetMoreChildrenProgressionCollects(string? groupId, CancellationToken ct);

    /// <exception cref="NotFoundException">Nothing of these types waits.</exception>
    Task<List<ProgressionCollect>> Claim(string[] collectTypes, CancellationToken ct);

    /// <summary>Whether the backend has confirmed this very child.</summary>
    /// <exception cref="NotFoundException">It waits no longer.</exception>
    Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken ct);

    /// <exception cref="ServiceNotFoundException">It waits no longer.</exception>
    Task<CollectedItem?> ClaimItem(string collectType, string guid, string metaData, CancellationToken ct);
}

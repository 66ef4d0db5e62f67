using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>The client of the service that keeps rewards until the player claims them. A failure throws a <see cref="ServiceException"/>.</summary>
public interface ICollectsService
{
    /// <summary>Gives all loaded pages. The first page is loaded again if the cache is too old or <paramref name="forceFetch"/> is set.</summary>
    Task<List<ItemCollect>> GetItemCollects(bool forceFetch, CancellationToken ct);

    /// <summary>Loads the next page and gives only that one; an empty list after the last page.</summary>
    Task<List<ItemCollect>> GetMoreItemCollects(CancellationToken ct);

    /// <summary>
    /// Loads the next page and gives its items of one type. All types share the pages, so this may be empty although a later page has
    /// some.
    /// </summary>
    Task<List<ItemCollect>> GetMoreItemCollectsByType(string? collectType, CancellationToken ct);

    Task<List<ItemCollect>> GetItemCollectsByType(string? collectType, bool forceUpdate, CancellationToken ct);

    Task<List<ProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken ct);

    /// <summary>Loads the next page of a group's grants and gives only that one. The grants are also added to their collect.</summary>
    Task<List<ProgressionChildren>> GetMoreChildrenProgressionCollects(string? groupId, CancellationToken ct);

    /// <exception cref="NotFoundException">No rewards of these types wait for the player.</exception>
    Task<List<ProgressionCollect>> Claim(string[] collectTypes, CancellationToken ct);

    /// <summary>Claims one grant of a group. Gives true if the backend has confirmed exactly this grant.</summary>
    /// <exception cref="NotFoundException">The grant no longer waits for the player.</exception>
    Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken ct);

    /// <exception cref="ServiceNotFoundException">The item no longer waits for the player.</exception>
    Task<CollectedItem> ClaimItem(string collectType, string guid, string metaData, CancellationToken ct);
}

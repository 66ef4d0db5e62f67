namespace Zephra.Rewards;

/// <summary>
/// Gives the rewards that wait until the player claims them. Each call returns a new list, but the records in it are shared and
/// may change. A failure throws a <see cref="ServiceException"/>.
/// </summary>
public interface ICollectsController
{
    /// <inheritdoc cref="ICollectsService.GetItemCollects"/>
    Task<List<IItemCollect>> GetItemCollects(bool forceFetch, CancellationToken token);

    /// <inheritdoc cref="ICollectsService.GetMoreItemCollects"/>
    Task<List<IItemCollect>> GetMoreItemCollects(CancellationToken token);

    /// <inheritdoc cref="ICollectsService.GetMoreItemCollectsByType"/>
    Task<List<IItemCollect>> GetMoreItemCollectsByType(string? collectType, CancellationToken token);

    Task<List<IItemCollect>> GetItemCollectsByType(string? collectType, bool forceUpdate, CancellationToken token);

    Task<List<IProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken token);

    /// <inheritdoc cref="ICollectsService.Claim"/>
    Task<List<IProgressionCollect>> Claim(string[] collectTypes, CancellationToken token);

    /// <inheritdoc cref="ICollectsService.ClaimSingleCollectFromGroup"/>
    Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken token);

    /// <inheritdoc cref="ICollectsService.GetMoreChildrenProgressionCollects"/>
    Task<List<IProgressionChildren>> GetMoreChildrenProgressionCollects(string? groupId, CancellationToken token);

    /// <summary>Loads the next page of the first group that has one. Gives null if none of them has.</summary>
    Task<List<IProgressionChildren>?> GetMoreChildrenProgressionCollects(IReadOnlyCollection<string?> candidates, CancellationToken token);

    Task<bool> HasAnyCollects(CancellationToken token);
}

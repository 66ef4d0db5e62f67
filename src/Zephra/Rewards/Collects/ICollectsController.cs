namespace Zephra.Rewards;

/// <summary>
/// Knows what waits for the player to be claimed. The lists are the caller's own, but the records in them are shared and change.
/// Whatever fails raises a <see cref="ServiceException"/>.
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

    /// <summary>The next page of the first of these groups that has one; null where none has.</summary>
    Task<List<IProgressionChildren>?> GetMoreChildrenProgressionCollects(IReadOnlyCollection<string?> candidates, CancellationToken token);

    Task<bool> HasAnyCollects(CancellationToken token);
}

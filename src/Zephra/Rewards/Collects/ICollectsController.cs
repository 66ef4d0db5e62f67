namespace Zephra.Rewards;

/// <summary>Knows what waits for the player to be claimed.</summary>
public interface ICollectsController
{
    /// <param name="forceFetch">Whether what is known already may be old.</param>
    /// <param name="token">Ends the wait.</param>
    /// <exception cref="ServiceException">The service did not answer.</exception>
    Task<List<IItemCollect>> GetItemCollects(bool forceFetch, CancellationToken token);

    /// <inheritdoc cref="GetItemCollects"/>
    Task<List<IProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken token);

    /// <summary>Whether it was still there to be claimed.</summary>
    Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken token);
}

namespace Zephra.Rewards;

/// <summary>The rewards that wait for the player at the backend.</summary>
public interface ICollectsService
{
    Task<CollectedItem?> ClaimItem(string collectType, string guid, string metaData, CancellationToken ct);
}

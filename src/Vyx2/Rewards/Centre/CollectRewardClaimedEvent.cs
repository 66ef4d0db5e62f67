namespace Vyx2.Rewards;

/// <summary>The player has claimed one grant of a group, such as a greeting.</summary>
public sealed class CollectRewardClaimedEvent(string? collectId) : EventBase
{
    /// <summary>The id of what the grant was for.</summary>
    public string? CollectId { get; } = collectId;
}

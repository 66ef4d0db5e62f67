namespace Zephra.Rewards;

/// <summary>A reward that was waiting is the player's now.</summary>
public sealed class ClaimedRewardEvent(ClaimedEventType eventType, string collectType, string? guid) : EventBase
{
    public ClaimedEventType EventType { get; } = eventType;

    public string CollectType { get; } = collectType;

    public string? Guid { get; } = guid;
}

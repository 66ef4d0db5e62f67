namespace Zephra.Rewards;

public enum ClaimedEventType
{
    ItemCollect = 0,
    Progressions = 1,
    SingleProgression = 2,
}

/// <summary>A reward that was waiting is the player's now.</summary>
public sealed class ClaimedRewardEvent(ClaimedEventType eventType, string collectType, string? guid) : EventBase
{
    public ClaimedEventType EventType { get; } = eventType;

    public string CollectType { get; } = collectType;

    public string? Guid { get; } = guid;
}

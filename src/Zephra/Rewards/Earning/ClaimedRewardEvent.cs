/*
 * Carries the kind of claim, the reason and, where there is one, the reward's id; listeners must
 * accept a null Guid.
 */
namespace Zephra.Rewards;

/// <summary>The player has claimed a reward.</summary>
public sealed class ClaimedRewardEvent(ClaimedEventType eventType, string collectType, string? guid) : EventBase
{
    public ClaimedEventType EventType { get; } = eventType;

    public string CollectType { get; } = collectType;

    public string? Guid { get; } = guid;
}

namespace Zephra.Rewards;

/// <summary>The backend has rewarded the player.</summary>
public sealed class RewardEvent(RewardEventType type, IRewardPayload payload) : EventBase
{
    public RewardEventType Type { get; } = type;

    public IRewardPayload Payload { get; } = payload;
}

using Zephra.Net;

namespace Zephra.Rewards;

public enum RewardEventType
{
    /// <summary>For something that the player did.</summary>
    ACTIVE_REWARD_RECEIVED = 0,

    /// <summary>For something that others did.</summary>
    PASSIVE_REWARD_RECEIVED = 1,
}

/// <summary>The backend has rewarded the player.</summary>
public sealed class RewardEvent(RewardEventType type, IRewardPayload payload) : EventBase
{
    public RewardEventType Type { get; } = type;

    public IRewardPayload Payload { get; } = payload;
}

public interface IRewardPayload
{
    /// <summary>The name of the notification that has told of the reward.</summary>
    string GetRewardType();

    PresenceNotificationRewardEarnedPayload GetRewardPayload();
}

public sealed class RewardPayload(string rewardType, PresenceNotificationRewardEarnedPayload rewardPayload) : IRewardPayload
{
    public string GetRewardType() => rewardType;

    public PresenceNotificationRewardEarnedPayload GetRewardPayload() => rewardPayload;
}

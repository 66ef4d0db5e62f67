namespace Zephra.Rewards;

public enum RewardEventType
{
    /// <summary>The player is rewarded for something that he did himself.</summary>
    ACTIVE_REWARD_RECEIVED = 0,

    /// <summary>The player is rewarded for something that others did, such as a greeting.</summary>
    PASSIVE_REWARD_RECEIVED = 1,
}

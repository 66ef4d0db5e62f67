namespace Zephra.Rewards;

public enum RewardEventType
{
    /// <summary>For something that the player did.</summary>
    ACTIVE_REWARD_RECEIVED = 0,

    /// <summary>For something that others did.</summary>
    PASSIVE_REWARD_RECEIVED = 1,
}

/*
 * Keeps the notification's name beside its data, so that one RewardEvent carries both.
 */
namespace Zephra.Rewards;

public sealed class RewardPayload(string rewardType, PresenceNotificationRewardEarnedPayload rewardPayload) : IRewardPayload
{
    public string GetRewardType() => rewardType;

    public PresenceNotificationRewardEarnedPayload GetRewardPayload() => rewardPayload;
}

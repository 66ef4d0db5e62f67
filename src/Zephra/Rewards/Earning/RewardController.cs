/*
 * Passes the items of a reward on as a ClaimRewardEvent. RewardEventHandler calls one of the two
 * handlers, and both unwrap the payload and end in ShowClaimReward.
 */
namespace Zephra.Rewards;

/// <summary>Offers the player the items that come with a reward.</summary>
public sealed class RewardController : BaseController
{
    public static void ShowClaimReward(PresenceNotificationRewardEarnedPayload payload)
    {
        // With a null or empty list nothing is published, so a reward of experience or currency
        // alone offers no items.
        if (payload.ItemCollects is { Count: > 0 } items)
            EventBus.Instance.Publish(new ClaimRewardEvent(payload.RewardId, items));
    }

    public void HandleActiveRewardReceived(IRewardPayload payload) => ShowClaimReward(payload.GetRewardPayload());

    public void HandlePassiveRewardReceived(IRewardPayload payload) => ShowClaimReward(payload.GetRewardPayload());
}

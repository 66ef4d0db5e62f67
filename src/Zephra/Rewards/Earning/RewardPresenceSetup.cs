/*
 * Subscribes to the active and the passive reward notification and publishes each arrival as a
 * RewardEvent, which RewardEventHandler passes to the controller.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Turns the backend's notices of rewards into events.</summary>
public static class RewardPresenceSetup
{
    public static void Initialize()
    {
        Register(NotificationName.ActiveRewardEarnedEvent, RewardEventType.ACTIVE_REWARD_RECEIVED);
        Register(NotificationName.PassiveRewardEarnedEvent, RewardEventType.PASSIVE_REWARD_RECEIVED);
    }

    /// <summary>
    /// The callback keeps the notification name and the type, so GetRewardType later gives the name
    /// under which the reward came.
    /// </summary>
    private static void Register(string notification, RewardEventType type) =>
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationRewardEarnedPayload>(
            notification, reward => EventBus.Instance.Publish(new RewardEvent(type, new RewardPayload(notification, reward))));
}

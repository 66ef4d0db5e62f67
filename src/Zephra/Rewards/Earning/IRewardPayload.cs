namespace Zephra.Rewards;

public interface IRewardPayload
{
    /// <summary>The name of the notification that has told of the reward.</summary>
    string GetRewardType();

    PresenceNotificationRewardEarnedPayload GetRewardPayload();
}

namespace Zephra.Rewards;

public interface IRewardPayload
{
    /// <summary>Gives the name of the notification that reported the reward.</summary>
    string GetRewardType();

    PresenceNotificationRewardEarnedPayload GetRewardPayload();
}

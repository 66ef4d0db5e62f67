namespace Vyx2.Rewards;

/// <summary>The badge on the button of the reward centre.</summary>
public interface IRewardCenterNotifications
{
    void ShowNotifications(bool doShow);
}

/*
 * Routes a RewardEvent by its type to the RewardController. The two Handle methods are virtual, so
 * a subclass can change the reaction to one type and keep the switch.
 */
namespace Zephra.Rewards;

public class RewardEventHandler : IEventHandler<RewardEvent>
{
    /// <summary>
    /// Looked up at each use, so the handler can be built before the controller is needed.
    /// </summary>
    private static RewardController Rewards => Controllers.Get<RewardController>();

    public void Execute(RewardEvent e)
    {
        switch (e.Type)
        {
            case RewardEventType.ACTIVE_REWARD_RECEIVED:
                HandleActiveRewardReceived(e);
                break;
            case RewardEventType.PASSIVE_REWARD_RECEIVED:
                HandlePassiveRewardReceived(e);
                break;
        }
    }

    protected virtual void HandleActiveRewardReceived(RewardEvent e) => Rewards.HandleActiveRewardReceived(e.Payload);

    protected virtual void HandlePassiveRewardReceived(RewardEvent e) => Rewards.HandlePassiveRewardReceived(e.Payload);
}

/*
 * Informs the controller first, then publishes the round's reward and number; a missing reward
 * counts as zero.
 */
namespace Vyx2.MiniGames;

public sealed class DressUpStateRoundEnd(DressUpController controller, IEventBus eventBus) : DressUpStateBase(controller)
{
    public override void OnEnter()
    {
        base.OnEnter();
        Controller.OnRoundEnd();
        eventBus.Publish(new DressUpRoundEndEvent(GameValues.RoundReward ?? new Reward(0, 0), GameValues.CurrentRound, GameValues.RoundsPerGame));
    }
}

/*
 * Resets the stage for the next round: music off, podiums idle, round number shown.
 */
using System.Globalization;

namespace Vyx2.MiniGames;

public sealed class DressUpStateRoundStart(DressUpController controller, IEventBus eventBus) : DressUpStateBase(controller)
{
    public static readonly int TriggerRoundStart = Hash("round_start");

    public override void OnEnter()
    {
        base.OnEnter();
        DressUpSounds.StopMusic();
        // Removes the last round's garments; the dressing phase reads null as an empty list until
        // new ones arrive.
        GameValues.Wardrobe?.Items = null;
        eventBus.Publish(new DressUpRoundStartedEvent());
        foreach (var podium in Contestants.Podiums)
            podium.SetToIdle();
        UiModel.SetThemeText(QuizConstants.RoundNumber, [GameValues.CurrentRound.ToString(CultureInfo.InvariantCulture)]);
        Controller.SetStageTrigger(TriggerRoundStart);
        Controller.OnRoundStart();
    }
}

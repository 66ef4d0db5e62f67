/*
 * Shows that players are missing, with music and a waiting animation on the stage and the podiums.
 */
namespace Vyx2.MiniGames;

public sealed class DressUpStateWaitingForPlayers(DressUpController controller) : DressUpStateBase(controller)
{
    public static readonly int AnimatorTrigger = Hash("waiting_for_players");

    public override void OnEnter()
    {
        base.OnEnter();
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_WAITING);
        UiModel.SetGameText(QuizConstants.WaitingForPlayers);
        Controller.SetStageTrigger(AnimatorTrigger);
        Contestants.SetPodiumTrigger(AnimatorTrigger);
    }

    public override void OnExit()
    {
        // Undoes the podium trigger of OnEnter; the music is left for the following states to
        // stop.
        foreach (var podium in Contestants.Podiums)
            podium.SetToIdle();
        base.OnExit();
    }
}

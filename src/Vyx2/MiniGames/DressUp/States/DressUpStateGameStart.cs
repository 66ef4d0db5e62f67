/*
 * Clears the stage for a new game: it stops the music, empties the game text and fires the
 * "game_start" trigger.
 */
namespace Vyx2.MiniGames;

public sealed class DressUpStateGameStart(DressUpController controller) : DressUpStateBase(controller)
{
    public static readonly int AnimatorTrigger = Hash("game_start");

    public override void OnEnter()
    {
        base.OnEnter();
        DressUpSounds.StopMusic();
        UiModel.SetGameText(null);
        Controller.SetStageTrigger(AnimatorTrigger);
    }
}

/*
 * Shows the final ranking: on entry it computes the ranks, publishes them, and then sets up the
 * podiums, the stage, the camera and the sound. OnExit moves the camera back and publishes
 * DressUpGameEndFinishedEvent.
 */
using Vyx2.Account;
using Vyx2.Quests;

namespace Vyx2.MiniGames;

public sealed class DressUpStateGameEnd(DressUpController controller, IEventBus eventBus) : DressUpStateBase(controller)
{
    public static readonly int TriggerGameEnd = Hash("game_end");

    public override void OnEnter()
    {
        base.OnEnter();
        var rankedScores = CreateRankedScores(GameValues.GameEndScores);
        // A shared first place counts too: scores of 90, 90 and 70 give the ranks 1, 1 and 3, so
        // both leaders make progress in the quest.
        if (rankedScores.Exists(score => score.Rank == 1 && score.ProfileId == Current.Profile?.Id))
            eventBus.Publish(new DailyQuestClientProgressEvent(DailyQuestId.DailyMiniGameNumberOne));
        eventBus.Publish(new DressUpGameEndEvent(rankedScores));
        Contestants.SetGameWinner(rankedScores);
        Contestants.SetPodiumTrigger(TriggerGameEnd);
        Controller.SetStageTrigger(TriggerGameEnd);
        Controller.CameraController.SetBesideResults(true);
        DressUpSounds.Play(DressUpSounds.SOUND_SHOWOFF_CROWD);
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_GAME_END);
    }

    public override void OnExit()
    {
        base.OnExit();
        Controller.CameraController.SetBesideResults(false);
        // No fade, so the music does not run into the next state.
        DressUpSounds.StopMusic(fadeSeconds: 0f);
        eventBus.Publish(new DressUpGameEndFinishedEvent());
    }

    /// <param name="scores">The scores of all players, the best first.</param>
    public static List<RankedScore> CreateRankedScores(IReadOnlyList<DressUpPlayerScorePayload> scores) =>
        [.. scores.Zip(Ranking.Of(scores.Select(score => score.Score)), (score, rank) => new RankedScore(score.ProfileId ?? "", score.Score, rank))];
}

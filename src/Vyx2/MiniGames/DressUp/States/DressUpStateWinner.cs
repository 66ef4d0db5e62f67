/*
 * Presents the result of a round in steps: drum roll, scores after 2 seconds, winners after 4, the
 * player's own place after 6.5. Show runs through them and stops at the first wait during which
 * the state ends, so OnExit only has to clean up.
 */
using Vyx2.Account;

namespace Vyx2.MiniGames;

/// <summary>The state in which the scores and the winners of the round are shown.</summary>
public sealed class DressUpStateWinner(DressUpController controller) : DressUpStateAsyncBase(controller)
{
    public const float DelayShowingWinner = 2f;

    public static readonly int TriggerWinnerPhase = Hash("winner_phase");

    private const double SecondsForScores = 2;
    private const double SecondsForCheers = 2.5;

    public override void OnEnter()
    {
        base.OnEnter();
        Show().Detach("The winners of a round were not shown");
    }

    public override void OnExit()
    {
        Contestants.ExitRatingState();
        UiModel.SetGameText(null);
        DressUpSounds.StopMusic();
        base.OnExit();
    }

    /// <summary>
    /// Returns several ids on a tie: scores of 30, 30 and 10 get the places 1, 1 and 3, so two
    /// players win.
    /// </summary>
    public static HashSet<string> ExtractWinners(IEnumerable<DressUpScore> roundScores) =>
        [.. Ranked(roundScores).Where(entry => entry.Place == 1).Select(entry => entry.Score.ProfileId!)];

    private static IEnumerable<(DressUpScore Score, int Place)> Ranked(IEnumerable<DressUpScore> roundScores)
    {
        // Ranking.Of expects the best score first, and Zip pairs scores and places by position.
        var sorted = roundScores.OrderByDescending(score => score.RoundScore).ToArray();
        return sorted.Zip(Ranking.Of(sorted.Select(score => score.RoundScore)));
    }

    private async Task Show()
    {
        DressUpSounds.Play(DressUpSounds.SOUND_DRUM_ROLL);
        UiModel.SetThemeText("VYX2_DRESSUP_WINNERS_ARE");
        Controller.SetStageTrigger(TriggerWinnerPhase);
        Contestants.UpdateRoundScores();
        Contestants.SetPodiumTrigger(Hash("idle"));
        if (!await IsStillThereAfter(DelayShowingWinner))
            return;

        Contestants.OnWinnerPhase();
        if (!await IsStillThereAfter(SecondsForScores))
            return;

        Contestants.SetRoundWinner(ExtractWinners(GameValues.RoundScores));
        DressUpSounds.Play(DressUpSounds.SOUND_WINNER_CROWD);
        DressUpSounds.Play(DressUpSounds.SOUND_WINNER_EFFECT);
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_GAME_END);
        if (await IsStillThereAfter(SecondsForCheers))
            ShowOwnPlace();
    }

    private void ShowOwnPlace()
    {
        // Without a score of his own the default tuple is returned; its Place is 0, which clears
        // the text.
        var place = Ranked(GameValues.RoundScores).FirstOrDefault(entry => entry.Score.ProfileId == Current.Profile?.Id).Place;
        UiModel.SetGameText(place > 0 ? $"VYX2_DRESSUP_PLACE_{place}" : null);
    }
}

/*
 * Lets the player rate: the prompt and the countdown appear at once, the stars after PhaseDelay.
 * On exit it reports the ratings to the analytics and takes the contestants out of the rating
 * state.
 */
using Newtonsoft.Json;
using Vyx2.Analytics;

namespace Vyx2.MiniGames;

/// <summary>The state in which the player rates the other contestants.</summary>
public sealed class DressUpStateRating(DressUpController controller) : DressUpStateAsyncBase(controller)
{
    public const float PhaseDelay = 3f;

    public static readonly int Trigger = Hash("rating_phase");

    public override void OnEnter()
    {
        base.OnEnter();
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_RATING);
        Controller.SetStageTrigger(Trigger);
        UiModel.SetThemeText("VYX2_DRESSUP_RATE_INTRO");
        UiModel.SetGameText("VYX2_DRESSUP_RATE_PROMPT", [GameValues.Theme]);
        // Runs during the delay as well: of 20 seconds, 17 remain once the stars appear.
        UiModel.CountdownEnd = App.Clock.Time + GameValues.RatingTimeRemainingSeconds;
        ShowStars().Detach("The player cannot rate");
    }

    public override void OnExit()
    {
        ReportRatings();
        DressUpSounds.StopMusic();
        UiModel.SetGameText(null);
        Contestants.ExitRatingState();
        base.OnExit();
    }

    private async Task ShowStars()
    {
        // A state that ends within the delay must not bring up the stars of a finished phase.
        if (await IsStillThereAfter(PhaseDelay))
            Contestants.SetRatingState();
    }

    private void ReportRatings()
    {
        if (Controller.GetRoundRatings() is { Count: > 0 } ratings)
            QuillfenEntityActionHandler.CreateEvent(nameof(QuillfenFeatureName.game_dressup), "players_rated", "", JsonConvert.SerializeObject(ratings));
    }
}

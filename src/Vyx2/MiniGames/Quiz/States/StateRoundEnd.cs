/*
 * Plays the reward sequence after a round, driven by the time since OnTransitionIn. OnUpdate moves
 * the bar, counts the score up and calls ClaimNext whenever the bar reaches the next reward, until
 * there is one claim for each correct answer. The last claim ends the rising sound and shows the
 * score effect.
 */
using Vyx2.Assets;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>The state after a round. It shows the player's rewards one after another.</summary>
public sealed class StateRoundEnd : StateBase
{
    /// <summary>
    /// Seconds for the whole bar of NB_REWARDS steps. Fewer correct answers stop it earlier, at the
    /// same speed.
    /// </summary>
    private const float ClaimDuration = 4f;

    private readonly ClaimRewardUI rewardUI;
    private readonly Contestants contestants;
    private readonly IReadOnlyList<QuizRoundReward> rewards;
    /// <summary>
    /// Capped at NB_REWARDS, and 0 if the server sent no score, so claims never go beyond the bar.
    /// </summary>
    private readonly int correctAnswers;
    private readonly int roundScore;
    private double claimStartTime;
    private int nbRewardsClaimed;
    private IAudioInstance? barRiseSound;

    /// <param name="rewardUI">The screen that shows the rewards.</param>
    /// <param name="playerRoundScore">The player's score in this round; null if the server has sent none for him.</param>
    /// <param name="contestants">The contestants, who applaud.</param>
    /// <param name="rewards">The rewards, one for each correct answer.</param>
    /// <param name="isDayPaid">Whether there are no more rewards today.</param>
    public StateRoundEnd(
        ClaimRewardUI rewardUI, PlayerRoundScore? playerRoundScore, Contestants contestants, IReadOnlyList<QuizRoundReward> rewards, bool isDayPaid)
    {
        this.rewardUI = rewardUI;
        this.contestants = contestants;
        this.rewards = rewards;
        (correctAnswers, roundScore) = (Math.Min(playerRoundScore?.CorrectAnswersThisRound ?? 0, ClaimRewardUI.NB_REWARDS), playerRoundScore?.RoundScore ?? 0);
        rewardUI.SetRewards(rewards, isDayPaid);
        rewardUI.SetScore(0);
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyPlayQuizARound));
    }

    public override void OnTransitionIn()
    {
        rewardUI.Show(withTransition: true);
        rewardUI.ResetScoreEffect();
        // Without correct answers OnUpdate returns at once and ClaimNext never runs, so the effect
        // has to be shown here.
        if (correctAnswers == 0)
            rewardUI.ShowScoreEffect();
        else
            barRiseSound = AudioMappingController.Instance.PlaySound(QuizConstants.SoundScoreBarRise);
        claimStartTime = App.Clock.RealTime;
        contestants.ShowClappingEmotes();
        base.OnTransitionIn();
    }

    public override void OnUpdate()
    {
        // Also keeps the division below from having a divisor of 0 when there are no correct
        // answers.
        if (nbRewardsClaimed >= correctAnswers)
            return;

        var elapsed = (float)(App.Clock.RealTime - claimStartTime);
        var progress = elapsed / ClaimDuration;
        // Claims at most one reward per update; after a long frame, the following updates catch
        // up.
        if (progress >= (nbRewardsClaimed + 1f) / ClaimRewardUI.NB_REWARDS)
            ClaimNext();
        rewardUI.SetProgress(progress);
        // The count ends together with the last claim. If NB_REWARDS were 5, three correct answers
        // would take 2.4 seconds, and a round score of 50 would show 25 after 1.2 seconds.
        var counted = Math.Clamp(elapsed / (ClaimDuration / ClaimRewardUI.NB_REWARDS * correctAnswers), 0f, 1f);
        rewardUI.SetScore((int)MathF.Round(roundScore * counted, MidpointRounding.ToEven));
    }

    public override void OnTransitionOut()
    {
        rewardUI.Hide(withTransition: true);
        // Needed if the state is left before the last claim, which otherwise ends the sound.
        barRiseSound?.FadeOut(0f);
        base.OnTransitionOut();
    }

    private void ClaimNext()
    {
        rewardUI.Claimreward(nbRewardsClaimed);
        // The list may be shorter than the number of correct answers; a missing entry does not
        // match and publishes nothing.
        if (rewards.ElementAtOrDefault(nbRewardsClaimed) is { SoftCurrency: > 0 })
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyWinGlintcoinInQuiz));
        if (++nbRewardsClaimed < correctAnswers)
            return;

        barRiseSound?.FadeOut(0f);
        rewardUI.ShowScoreEffect();
    }
}

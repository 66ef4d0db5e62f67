using System.Globalization;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The state after a game. It celebrates the winner, and shows the results until the next game.</summary>
public sealed class StateGameEnd : StateBase
{
    private readonly GameResultUI gameResultUI;
    private readonly Contestants contestants;
    private readonly IReadOnlyList<PlayerGameScore> scores;
    private readonly IReadOnlyList<int> rankings;
    private readonly float gameEndStateDurationSeconds;
    private readonly double countdownStartTime = App.Clock.RealTime;
    private bool continueHasBeenSelected;

    public StateGameEnd(
        GameResultUI gameResultUI, IReadOnlyList<PlayerGameScore> scores, IReadOnlyDictionary<string, Profile> userProfiles, Contestants contestants, float gameEndStateDurationSeconds)
    {
        this.gameResultUI = gameResultUI;
        this.scores = scores;
        this.contestants = contestants;
        this.gameEndStateDurationSeconds = gameEndStateDurationSeconds;
        gameResultUI.ContinueSelected += OnContinueSelected;
        rankings = Rank(scores);
        var own = DataModels.Get<UserSession>().Profile?.Id;
        if (scores.Zip(rankings).Any(entry => entry.First.ProfileId == own && entry.Second == 1))
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.DailyMiniGameNumberOne));
        gameResultUI.FillList(scores, userProfiles, rankings).Detach("The results of a game were not shown");
        ShowCountdown();
    }

    /// <summary>Raised at most once, when the player wants to play another game.</summary>
    public event Action? ContinueSelected;

    /// <summary>Calculates the ranks. Players with equal scores share a rank, and players without points have the rank -1.</summary>
    /// <param name="scores">The scores, the best first.</param>
    public static IReadOnlyList<int> Rank(IReadOnlyList<PlayerGameScore> scores)
    {
        var (ranks, rank, former) = (new List<int>(), 1, -1);
        foreach (var (index, score) in scores.Index())
        {
            if (score.Score != former)
                rank = score.Score == 0 ? -1 : index + 1;
            former = score.Score;
            ranks.Add(rank);
        }

        return ranks;
    }

    public override void OnTransitionIn()
    {
        contestants.ShowGameRankings(scores, rankings);
        gameResultUI.Show(withTransition: true);
        base.OnTransitionIn();
    }

    public override void OnUpdate() => ShowCountdown();

    public override void OnTransitionOut()
    {
        gameResultUI.ContinueSelected -= OnContinueSelected;
        gameResultUI.Hide(withTransition: true);
        gameResultUI.ClearList();
        contestants.ShowClappingEmotes();
        base.OnTransitionOut();
    }

    /// <summary>Shows the seconds until the next game. Nothing happens at 0: the server starts the game.</summary>
    private void ShowCountdown()
    {
        var left = Math.Ceiling(gameEndStateDurationSeconds - (App.Clock.RealTime - countdownStartTime));
        gameResultUI.SetCountdownText(((int)Math.Clamp(left, 0, gameEndStateDurationSeconds)).ToString(CultureInfo.InvariantCulture));
    }

    private void OnContinueSelected()
    {
        if (continueHasBeenSelected)
            return;

        continueHasBeenSelected = true;
        ContinueSelected?.Invoke();
    }
}

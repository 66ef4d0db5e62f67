/*
 * Opens the season's leaderboard under the token of the user session and gives it a new view
 * model. Execute returns at once and leaves the running task to Detach.
 */
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class OpenSeasonalHighScoreCommand(IViewManager viewManager) : Command
{
    private const string ViewName = "seasonal_event_leaderboard";

    public override void Execute() => Open().Detach("The best players of the season are not shown");

    private async Task Open()
    {
        var visit = DataModels.Get<UserSession>().CancellationToken;
        var view = await viewManager.OpenExclusiveTemplateAsync<SeasonalLeaderboardView>(RunningSeason.KeyOf(ViewName), nameof(UIConfig.FixedLayers.Back), visit);
        // Without a view, no view model is created either.
        view?.ViewModel = ViewModelFactory.Create<SeasonalLeaderboardViewModel>();
    }
}

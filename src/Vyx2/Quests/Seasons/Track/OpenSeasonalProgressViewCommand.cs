/*
 * Opens the season's reward track as an exclusive view and gives it a view model that starts
 * loading the season's config.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class OpenSeasonalProgressViewCommand(IViewManager viewManager) : Command
{
    private const string ViewName = "seasonal_event_progress_ui";

    public override void Execute() => Open().Detach("The track of the season did not open");

    private async Task Open()
    {
        var view = await viewManager.OpenExclusiveTemplateAsync<SeasonalCurrencyProgressView>(RunningSeason.KeyOf(ViewName), nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
        // Without a view the right side is not evaluated, so no config load starts.
        view?.ViewModel = ViewModelFactory.Create<SeasonalCurrencyProgressViewModel>().WithContext(SeasonalCurrencyEventConfig.Address);
    }
}

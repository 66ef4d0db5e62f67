/*
 * Opens the tooltip for a message's hidden words and fills it with data from the event.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class FilteredWordsTooltipOpenEventHandler(IViewManager viewManager, IEventBus eventBus) : IEventHandler<FilteredWordsTooltipOpenEvent>
{
    public void Execute(FilteredWordsTooltipOpenEvent e) => Open(e).Detach("The tooltip for hidden words could not open");

    private async Task Open(FilteredWordsTooltipOpenEvent e)
    {
        var view = await viewManager.OpenTemplateAsync<FilteredWordsTooltipView>("zep_tooltip_filtered_words", "Front", CancellationToken.None);
        if (view is null)
            return;

        (view.SpawnOrigin, view.Direction) = (e.SpawnOrigin, e.Direction);
        // Parts without matched text are dropped, so the list can be empty although something was
        // filtered.
        var words = e.FilteringInfo.FilteredParts.Select(part => part.Match).Where(word => !string.IsNullOrEmpty(word)).ToList();
        // Set last, because the view reads SpawnOrigin and Direction in OnViewModelSet.
        view.ViewModel = new FilteredWordsTooltipViewModel(e.FilteringInfo.HighestRiskLevel, e.Profile, words, eventBus);
    }
}

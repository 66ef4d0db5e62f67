namespace Vyx2.Creations;

/// <content>The competitions that have been loaded so far, the newest first. Those that have not begun are only announced.</content>
public sealed partial class CompetitionsViewModel
{
    private const int CompetitionPageSize = 10;
    private const string Failure = "A competition is not shown";

    private readonly List<ICompetition> loaded = [];
    private readonly SimpleLock loading = new();
    private int index;
    private int lastPage;
    private bool hasLoadedAll;

    /// <summary>Goes on until there is one that has begun.</summary>
    private async Task LoadNextPage(CancellationToken token)
    {
        using var turn = await loading.Hold(token);
        do
        {
            var page = await competitions.GetCompetitions(lastPage + 1, CompetitionPageSize, includeFuture: true, token);
            lastPage++;
            hasLoadedAll = page is null || page.Length < CompetitionPageSize;
            var (future, begun) = (page ?? []).ToLookup(competition => competition.StartTime > Now) is var parts ? (parts[true], parts[false]) : default;
            FutureCompetitionTime = future.Select(competition => competition.StartTime).Append(FutureCompetitionTime).Min();
            loaded.AddRange(begun);
        }
        while (loaded.Count == 0 && !hasLoadedAll);
    }

    private async Task Find(string id)
    {
        while ((index = loaded.FindIndex(competition => competition.Id == id)) < 0 && !hasLoadedAll)
            await LoadNextPage(lifetime.Token);
        index = Math.Max(index, 0);
    }

    /// <summary>A page that does not come is asked for again at the next step.</summary>
    private async Task LoadMore()
    {
        try
        {
            await LoadNextPage(lifetime.Token);
            UpdateWays();
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            // There is still enough to look at.
        }
    }

    private void UpdateWays() => (NextCompetitionExists, PreviousCompetitionExists) = (index > 0, index < loaded.Count - 1);
}

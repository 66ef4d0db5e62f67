namespace Vyx2.Creations;

/// <content>Loads competitions page by page, the newest first. Of those that have not begun, only the time of the next one is kept.</content>
public sealed partial class CompetitionsViewModel
{
    private const int CompetitionPageSize = 10;
    private const string Failure = "A competition is not shown";

    private readonly List<ICompetition> loaded = [];
    private readonly SimpleLock loading = new();
    private int index;
    private int lastPage;
    private bool hasLoadedAll;

    /// <summary>Loads pages until at least one competition has been found that has begun.</summary>
    private async Task LoadNextPage(CancellationToken token)
    {
        using var turn = await loading.Hold(token);
        do
        {
            var page = await competitions.GetCompetitions(lastPage + 1, CompetitionPageSize, includeFuture: true, token);
            lastPage++;
            hasLoadedAll = page.Length < CompetitionPageSize;
            var byWhetherBegun = page.ToLookup(competition => competition.StartTime <= Now);
            FutureCompetitionTime = byWhetherBegun[false].Select(competition => competition.StartTime).Append(FutureCompetitionTime).Min();
            loaded.AddRange(byWhetherBegun[true]);
        }
        while (loaded.Count == 0 && !hasLoadedAll);
    }

    private async Task Find(string id)
    {
        while ((index = loaded.FindIndex(competition => competition.Id == id)) < 0 && !hasLoadedAll)
            await LoadNextPage(lifetime.Token);
        index = Math.Max(index, 0);
    }

    /// <summary>Loads one more page in the background. If that fails, the player's next step tries it again.</summary>
    private async Task LoadMore()
    {
        try
        {
            await LoadNextPage(lifetime.Token);
            UpdateNeighbours();
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            // The competitions that have been loaded can still be shown.
        }
    }

    private void UpdateNeighbours()
    {
        NextCompetitionExists = index > 0;
        PreviousCompetitionExists = index < loaded.Count - 1;
    }
}

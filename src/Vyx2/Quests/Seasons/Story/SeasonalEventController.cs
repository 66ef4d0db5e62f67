/*
 * Stands between the game and the story's repository and keeps track of whether loading has ended.
 * Searches are passed on to the repository.
 */
namespace Vyx2.Quests.Seasons;

public sealed class SeasonalEventController(ISeasonalEventRepository repository) : ISeasonalEventController
{
    private const string GlobalContainerName = "Global";

    private bool isInitialized;

    public async Task Initialize(CancellationToken ct)
    {
        try
        {
            await repository.Initialized(ct);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Only cancellation reaches the caller; other errors are reported here.
            Report.Exception(e, "The season has no story until the next sign-in");
        }
        finally
        {
            // Set after failure and cancellation too, or WaitUntilInitialized would go on waiting.
            isInitialized = true;
        }
    }

    public Task WaitUntilInitialized(CancellationToken ct) => App.Loop.Until(() => isInitialized, ct);

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId) => repository.GetSeasonalEventByQuestId(questId);

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainer(string containerName) => repository.GetSeasonalEventByContainerName(containerName);

    public IReadOnlyList<ISeasonalEventModel> GetGlobalSeasonalEvents() => GetSeasonalEventByContainer(GlobalContainerName);

    public void Clear()
    {
        // Later waits last until the next Initialize has ended.
        isInitialized = false;
        repository.Clear();
    }
}

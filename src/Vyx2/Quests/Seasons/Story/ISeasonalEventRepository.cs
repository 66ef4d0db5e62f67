/*
 * Gives access to the loaded story by quest or by container; Initialized must finish first.
 */
namespace Vyx2.Quests.Seasons;

public interface ISeasonalEventRepository
{
    Task Initialized(CancellationToken ct);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainerName(string containerName);

    void Clear();
}

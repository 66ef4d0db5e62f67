/*
 * Splits the work in two: reads go through the repository and its cache, changes go straight to
 * the service by definition id. The service writes the server's answer into the quests it has
 * loaded, so the change methods return no data.
 */
namespace Vyx2.Quests.Seasons;

public sealed class QuestController(IQuestRepository questRepository, IQuestService questService) : IQuestController
{
    public async Task<IQuest?> GetQuest(string definitionId, CancellationToken token) => (await questRepository.GetQuests(token)).GetValueOrDefault(definitionId);

    public Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token) => questRepository.GetQuests(token);

    public Task ProgressQuest(IQuest quest, CancellationToken token) => questService.ProgressQuest(quest.DefinitionId, token);

    public Task ChangeQuestState(IQuest quest, QuestState state, CancellationToken token) => questService.ChangeQuestState(quest.DefinitionId, state, token);
}

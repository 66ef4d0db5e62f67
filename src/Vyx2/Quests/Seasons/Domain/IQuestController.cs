/*
 * Looks up seasonal quests, with null for an unknown definition id, and takes the quest object
 * itself when something is to change.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>Reads and changes the player's seasonal quests.</summary>
public interface IQuestController
{
    Task<IQuest?> GetQuest(string definitionId, CancellationToken token);

    Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token);

    Task ProgressQuest(IQuest quest, CancellationToken token);

    Task ChangeQuestState(IQuest quest, QuestState state, CancellationToken token);
}

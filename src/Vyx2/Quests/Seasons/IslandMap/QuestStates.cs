/*
 * Translates a state into a check of the quest's own flags. The states are not exclusive: a fully
 * progressed quest that is not completed matches both FullyProgressed and
 * FullyProgressedButNotCompleted.
 */
namespace Vyx2.Quests;

public static class QuestStates
{
    /// <summary>Whether the quest is in this state. States that cannot be checked on a single quest return false.</summary>
    public static bool IsIn(this Quest quest, QuestState state)
    {
        switch (state)
        {
            case QuestState.Inactive:
                // Looks at IsActive alone, so whether the quest is completed plays no part here.
                return !quest.IsActive;
            case QuestState.Active:
                return quest.IsActive;
            case QuestState.Complete:
                return quest.Completed;
            case QuestState.Awarded:
                return quest.Awarded;
            case QuestState.FullyProgressed:
                return quest.IsFullyProgressed;
            case QuestState.FullyProgressedButNotCompleted:
                return quest.IsFullyProgressed && !quest.Completed;
            case QuestState.ActiveOrComplete:
                return quest.IsActive || quest.Completed;
            default:
                Log.Warning($"Unknown quest state: {state}");
                return false;
        }
    }
}

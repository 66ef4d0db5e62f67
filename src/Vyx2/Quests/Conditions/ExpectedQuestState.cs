/*
 * Lists the expectations against which WatchedQuest.DoesConditionMet can test a quest.
 */
namespace Vyx2.Quests;

public enum ExpectedQuestState
{
    ActiveInHierarchy = 0,
    Completed = 1,
    Available = 2,
    NotCompleted = 3,
    ActiveInHierarchyOrCompleted = 4,
    IsOnline = 5,
}

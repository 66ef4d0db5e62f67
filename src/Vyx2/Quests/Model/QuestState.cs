namespace Vyx2.Quests;

/// <summary>States of a quest. The server uses only the first four; the others are conditions that the client can check.</summary>
public enum QuestState
{
    Inactive = 0,
    Active = 1,
    Complete = 2,
    Awarded = 3,
    FullyProgressed = 4,
    IsDoingIntroQuest = 5,
    FullyProgressedButNotCompleted = 6,
    ActiveOrComplete = 7,
    Available = 8,
}

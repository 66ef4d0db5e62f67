namespace Vyx2.Quests;

/// <summary>What a quest can be. The service knows the first four; the others are asked of a quest in the client.</summary>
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

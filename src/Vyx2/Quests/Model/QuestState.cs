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

    /// <summary>A chapter of the tour is open.</summary>
    HasOpenChapter = 9,

    /// <summary>The chapter waits for a level.</summary>
    WaitsForLevel = 10,

    /// <summary>The chapter waits until the player has registered.</summary>
    WaitsForRegistration = 11,

    /// <summary>The chapter waits until the player's parents have agreed.</summary>
    WaitsForParents = 12,

    /// <summary>The chapter has opened after the end of the tour.</summary>
    OpensLate = 13,

    /// <summary>The chapter waits until a registered player has accepted the terms.</summary>
    WaitsForTerms = 14,
}

namespace Vyx2.Quests.Seasons;

/// <summary>What a quest's state and progress mean together.</summary>
public enum QuestPhase
{
    None = 0,
    Inactive = 1,
    Active = 2,
    Awarded = 3,
    FullyProgressed = 4,
}

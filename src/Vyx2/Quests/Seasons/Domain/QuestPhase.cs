namespace Vyx2.Quests.Seasons;

/// <summary>The phase of a seasonal quest, which follows from its state and its progress.</summary>
public enum QuestPhase
{
    None = 0,
    Inactive = 1,
    Active = 2,
    Awarded = 3,
    FullyProgressed = 4,
}

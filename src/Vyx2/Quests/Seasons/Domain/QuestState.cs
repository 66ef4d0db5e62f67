namespace Vyx2.Quests.Seasons;

/// <summary>The state of a quest of a season, by the names that the service uses.</summary>
public enum QuestState
{
    /// <summary>The service does not hand the quest out.</summary>
    None = 0,
    Inactive = 1,
    Active = 2,
    Complete = 3,
    Awarded = 4,
}

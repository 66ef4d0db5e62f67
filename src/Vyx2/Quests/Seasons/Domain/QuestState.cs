namespace Vyx2.Quests.Seasons;

/// <summary>The state of a seasonal quest. The names are those that the server uses.</summary>
public enum QuestState
{
    /// <summary>The server does not offer this quest to the player.</summary>
    None = 0,
    Inactive = 1,
    Active = 2,
    Complete = 3,
    Awarded = 4,
}

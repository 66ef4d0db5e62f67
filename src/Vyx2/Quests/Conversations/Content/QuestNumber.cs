namespace Vyx2.Quests;

/// <summary>Numbers of a quest that can be inserted into a text.</summary>
public enum QuestNumber
{
    Fame,
    Coins,
    Diamonds,
    Target,

    /// <summary>The level that a chapter of the tour needs.</summary>
    Level,
}

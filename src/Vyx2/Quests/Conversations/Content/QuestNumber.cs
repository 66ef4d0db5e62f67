namespace Vyx2.Quests;

/// <summary>What a text can tell of a quest.</summary>
public enum QuestNumber
{
    Fame,
    Coins,
    Diamonds,
    Target,
}

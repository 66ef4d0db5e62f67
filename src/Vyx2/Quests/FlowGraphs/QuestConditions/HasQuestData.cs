namespace Vyx2.Quests;

/// <summary>Whether the player's quests are known.</summary>
public sealed class HasQuestData : Unit
{
    public HasQuestData() => AddValueOutput("result", static () => QuestsDatabase.HasQuestData);
}

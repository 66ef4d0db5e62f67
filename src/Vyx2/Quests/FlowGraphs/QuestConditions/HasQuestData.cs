namespace Vyx2.Quests;

/// <summary>Provides whether the player's quests have been loaded.</summary>
public sealed class HasQuestData : Unit
{
    public HasQuestData() => AddValueOutput("result", static () => QuestsDatabase.HasQuestData);
}

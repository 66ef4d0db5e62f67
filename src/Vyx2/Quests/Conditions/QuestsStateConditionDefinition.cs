namespace Vyx2.Quests;

/// <summary>What must be true of a player's quests.</summary>
[Authored]
public sealed class QuestsStateConditionDefinition
{
    /// <summary>One condition is enough; otherwise all must hold.</summary>
    public bool ShouldActOnAnyConditionMet { get; set; } = true;

    public List<QuestInState> Conditions { get; set; } = [];
}

namespace Vyx2.Quests;

/// <summary>A list of conditions on the player's seasonal quests.</summary>
[Authored]
public sealed class QuestsStateConditionDefinition
{
    /// <summary>Whether one met condition is enough. If false, all must be met.</summary>
    public bool ShouldActOnAnyConditionMet { get; set; } = true;

    public List<QuestInState> Conditions { get; set; } = [];
}

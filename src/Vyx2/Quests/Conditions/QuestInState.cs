namespace Vyx2.Quests;

/// <summary>One condition on a quest of a season.</summary>
[Authored]
public sealed class QuestInState
{
    public string QuestId { get; set; } = "";

    public Seasons.QuestState State { get; set; }

    /// <summary>Holds in every other state.</summary>
    public bool IsInverted { get; set; }
}

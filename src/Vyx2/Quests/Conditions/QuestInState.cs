namespace Vyx2.Quests;

/// <summary>Requires that a seasonal quest is in a certain state.</summary>
[Authored]
public sealed class QuestInState
{
    public string QuestId { get; set; } = "";

    public Seasons.QuestState State { get; set; }

    /// <summary>Whether the quest must be in any other state instead.</summary>
    public bool IsInverted { get; set; }
}

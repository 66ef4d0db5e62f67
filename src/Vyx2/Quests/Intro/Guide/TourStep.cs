namespace Vyx2.Quests;

/// <summary>A thing that the player does on the tour, and the control that he needs for it.</summary>
[Authored]
public sealed class TourStep
{
    public IntroQuestId Quest { get; set; }

    public IntroQuestUiId At { get; set; }

    /// <summary>The id of the part of the screen, for a control that has no number of its own.</summary>
    public string Place { get; set; } = "";
}

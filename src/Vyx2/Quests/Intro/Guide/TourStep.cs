namespace Vyx2.Quests;

/// <summary>A thing that the player does on the tour, and the control that he needs for it.</summary>
[Authored]
public sealed class TourStep
{
    public IntroQuestId Quest { get; set; }

    public IntroQuestUiId At { get; set; }
}

namespace Vyx2.Quests;

/// <summary>A thing that the player does on the tour, and the control that he needs for it.</summary>
[Authored]
public sealed class TourStep
{
    public IntroQuestId Quest { get; set; }

    public IntroQuestUiId At { get; set; }

    /// <summary>The id of the part of the screen, for a control that has no number of its own.</summary>
    public string Place { get; set; } = "";

    /// <summary>The <see cref="TourScreen"/> in which it can be done.</summary>
    public string In { get; set; } = "";

    /// <summary>Whether the chapter is about this, so that whoever has done it by himself is not asked for the steps before.</summary>
    public bool IsAim { get; set; }

    /// <summary>Whether it is never asked for, and only shows the way back to the steps after it.</summary>
    public bool IsWay { get; set; }
}

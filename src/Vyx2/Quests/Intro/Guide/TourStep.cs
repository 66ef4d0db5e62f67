namespace Vyx2.Quests;

/// <summary>A step of the guided tour, with the control that the player needs for it.</summary>
[Authored]
public sealed class TourStep
{
    public IntroQuestId Quest { get; set; }

    public IntroQuestUiId At { get; set; }

    /// <summary>Id of the control on the screen. Used only if <see cref="At"/> does not name the control.</summary>
    public string Place { get; set; } = "";

    /// <summary>Name of the <see cref="TourScreen"/> in which the step can be done.</summary>
    public string In { get; set; } = "";

    /// <summary>Whether this is the aim of the chapter. If the player has already done it, the steps before it are skipped.</summary>
    public bool IsAim { get; set; }

    /// <summary>Whether the step is never required, but only shows the way to the steps after it.</summary>
    public bool IsWay { get; set; }

    /// <summary>Whether everything else stays open as well, because the player may want to go on with something before he does the step.</summary>
    public bool IsFree { get; set; }
}

namespace Vyx2.Quests;

/// <summary>A screen in which steps of the guided tour can be done.</summary>
[Authored]
public sealed class TourScreen
{
    public string Name { get; set; } = "";

    /// <summary>Id of an element that exists exactly while the screen is open.</summary>
    public string Place { get; set; } = "";

    /// <summary>Whether the player often passes through this screen. Opening it then does not mean that he wants to continue the tour.</summary>
    public bool IsCrossroads { get; set; }
}

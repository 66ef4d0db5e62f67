namespace Vyx2.Quests;

/// <summary>Where steps of the tour are done.</summary>
[Authored]
public sealed class TourScreen
{
    public string Name { get; set; } = "";

    /// <summary>The id of a part that is there for as long as the screen is.</summary>
    public string Place { get; set; } = "";

    /// <summary>Whether the player comes by there on all his ways, which does not mean that he wants to go on with the tour.</summary>
    public bool IsCrossroads { get; set; }
}

namespace Vyx2.Quests;

/// <summary>Whether the tour is showing the player something now, in the kind of screen that a step names with "in".</summary>
public sealed class TourIsLeading : Unit
{
    public TourIsLeading()
    {
        var screen = AddValueInput("In", "room");
        AddValueOutput("result", () => TourGuide.IsLeadingIn(screen.Value));
    }
}

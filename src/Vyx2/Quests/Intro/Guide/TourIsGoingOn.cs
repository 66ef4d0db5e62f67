namespace Vyx2.Quests;

/// <summary>Whether the player is being led. A chapter that he began before the last start is not gone on with by itself.</summary>
public sealed class TourIsGoingOn : Unit
{
    public TourIsGoingOn() => AddValueOutput("result", static () => TourGuide.Current is not null);
}

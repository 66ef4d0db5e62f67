namespace Vyx2.Quests;

/// <summary>Points at the way back to the step that the player has left.</summary>
public sealed class CallBackToTour : ActionUnit
{
    protected override void Run() => TourGuide.Current?.CallBack();
}

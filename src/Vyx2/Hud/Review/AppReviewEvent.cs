namespace Vyx2.Hud;

/// <summary>Asks for a review of the game, since this is a good moment for it.</summary>
public sealed class AppReviewEvent(AppReviewEventType type) : EventBase
{
    public AppReviewEventType Type { get; } = type;
}

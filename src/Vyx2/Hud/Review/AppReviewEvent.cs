namespace Vyx2.Hud;

/// <summary>It is a good moment to ask the player what he thinks of the game.</summary>
public sealed class AppReviewEvent(AppReviewEventType type) : EventBase
{
    public AppReviewEventType Type { get; } = type;
}

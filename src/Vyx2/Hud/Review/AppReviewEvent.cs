namespace Vyx2.Hud;

public enum AppReviewEventType
{
    SHOW_APP_REVIEW = 0,
}

/// <summary>It is a good moment to ask the player what he thinks of the game.</summary>
public sealed class AppReviewEvent(AppReviewEventType type) : EventBase
{
    public AppReviewEventType Type { get; } = type;
}

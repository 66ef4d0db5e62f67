namespace Zephra.Startup;

public enum PreloaderEventType
{
    STARTED = 0,
    FINISHED = 1,
}

/// <summary>The program has set itself up; the player can come in.</summary>
public sealed class PreloaderEvent(PreloaderEventType type) : EventBase
{
    public PreloaderEventType Type { get; } = type;
}

namespace Zephra.Startup;

/// <summary>The program has set itself up; the player can come in.</summary>
public sealed class PreloaderEvent(PreloaderEventType type) : EventBase
{
    public PreloaderEventType Type { get; } = type;
}

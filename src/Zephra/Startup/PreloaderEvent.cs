namespace Zephra.Startup;

/// <summary>The start of the program is complete, and the player can sign in.</summary>
public sealed class PreloaderEvent(PreloaderEventType type) : EventBase
{
    public PreloaderEventType Type { get; } = type;
}

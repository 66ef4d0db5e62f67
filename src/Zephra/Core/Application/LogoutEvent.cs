namespace Zephra.Core;

/// <summary>Asks to end the player's session, or tells that it has ended.</summary>
public sealed class LogoutEvent(LogoutEventType type) : EventBase
{
    public LogoutEventType Type { get; } = type;
}

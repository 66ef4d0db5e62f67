namespace Zephra.Analytics;

/// <summary>The player switched to another program, or came back to the game.</summary>
public sealed class SessionStatusClientEvent(bool interrupt) : QuillfenBaseEvent("session_status_client", "client")
{
    public bool Interrupt { get; } = interrupt;
}

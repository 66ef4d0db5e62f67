namespace Zephra.Analytics;

/// <summary>The player turned away from the game, or came back to it.</summary>
public sealed class SessionStatusClientEvent(bool interrupt) : QuillfenBaseEvent("session_status_client", "client")
{
    public bool Interrupt { get; } = interrupt;
}

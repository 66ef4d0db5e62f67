namespace Zephra.Account;

/// <summary>Ends what the program knows of the player who is signed in.</summary>
public sealed class SessionEvent(SessionEventType type, UserSession? sessionData = null) : EventBase
{
    public SessionEventType Type { get; } = type;

    public UserSession? SessionData { get; } = sessionData;
}

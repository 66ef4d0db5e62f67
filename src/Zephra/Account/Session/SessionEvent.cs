namespace Zephra.Account;

/// <summary>Clears the data of the signed-in player.</summary>
public sealed class SessionEvent(SessionEventType type, UserSession? sessionData = null) : EventBase
{
    public SessionEventType Type { get; } = type;

    public UserSession? SessionData { get; } = sessionData;
}

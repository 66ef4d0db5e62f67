namespace Zephra.Account;

/// <summary>Asks for the rules that every player should know.</summary>
/// <param name="type">Which of them.</param>
/// <param name="logoutUser">Whether the player is just being sent away for not keeping to them.</param>
public sealed class LockedProfileEvent(LockedProfileEventType type, bool logoutUser) : EventBase
{
    public LockedProfileEventType Type { get; } = type;

    public bool LogoutUser { get; } = logoutUser;
}

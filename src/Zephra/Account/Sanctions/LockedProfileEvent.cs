namespace Zephra.Account;

/// <summary>Opens a help page with rules that every player should know.</summary>
/// <param name="type">The page to open.</param>
/// <param name="logoutUser">Whether the player is being signed out because his account is locked.</param>
public sealed class LockedProfileEvent(LockedProfileEventType type, bool logoutUser) : EventBase
{
    public LockedProfileEventType Type { get; } = type;

    public bool LogoutUser { get; } = logoutUser;
}

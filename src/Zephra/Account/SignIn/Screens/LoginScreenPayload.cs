namespace Zephra.Account;

/// <summary>The name that a login screen shows first.</summary>
public sealed class LoginScreenPayload(string? username) : IScreenPayload
{
    public string? Username { get; } = username;

    /// <summary>Whether the player has just typed the name himself, so that "Back" leads to it again.</summary>
    public bool IsTyped { get; init; }
}

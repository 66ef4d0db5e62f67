namespace Zephra.Account;

/// <summary>The name that a login screen shows first.</summary>
public sealed class LoginScreenPayload(string? username) : IScreenPayload
{
    public string? Username { get; } = username;
}

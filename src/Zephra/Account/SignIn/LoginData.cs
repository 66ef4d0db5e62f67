namespace Zephra.Account;

/// <summary>The name and password that a player typed to sign in.</summary>
public sealed class LoginData
{
    public string? LoginName { get; init; }

    public string? LoginPassword { get; init; }

    /// <summary>Whether to restore the account if it was deleted.</summary>
    public bool TakesAccountBack { get; init; }
}

namespace Zephra.Account;

/// <summary>What a player typed to sign in.</summary>
public sealed class LoginData
{
    public string? LoginName { get; init; }

    public string? LoginPassword { get; init; }

    /// <summary>Whether an account that was deleted shall be opened again.</summary>
    public bool TakesAccountBack { get; init; }
}

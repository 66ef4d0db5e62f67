namespace Zephra.Account;

/// <summary>The name and password with which a player has tried to sign in.</summary>
public sealed class LoginData
{
    public string? LoginName { get; init; }

    public string? LoginPassword { get; init; }

    /// <summary>Whether this machine has remembered them, so that the player has typed nothing.</summary>
    public bool IsRemembered { get; init; }

    /// <summary>Whether to restore the account if it was deleted.</summary>
    public bool TakesAccountBack { get; init; }
}

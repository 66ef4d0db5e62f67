namespace Zephra.Account;

/// <summary>How an attempt to sign in ended.</summary>
public sealed class LoginResult
{
    public bool Success { get; init; }

    /// <summary>The code with which the identity service refused the player. Empty where it did not: then it was only out of reach.</summary>
    public string Error { get; init; } = "";

    /// <inheritdoc cref="GetTokenResponse.MinutesToWait"/>
    public int MinutesToWait { get; init; }

    public RefreshTokenResponse? TokenResponse { get; init; }
}

namespace Zephra.Account;

/// <summary>The outcome of a failed sign-in.</summary>
public sealed class LoginResult
{
    public bool Success { get; init; }

    /// <summary>The code with which the identity service refused the player; empty if the service could not be reached.</summary>
    public string Error { get; init; } = "";

    /// <inheritdoc cref="GetTokenResponse.MinutesToWait"/>
    public int MinutesToWait { get; init; }

    public RefreshTokenResponse? TokenResponse { get; init; }
}

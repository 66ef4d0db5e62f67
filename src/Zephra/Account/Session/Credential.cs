namespace Zephra.Account;

/// <summary>What opens an account; none of it is ever written to a plain file.</summary>
public sealed record Credential(string? Password, string? RefreshToken, string? AccessToken = null)
{
    /// <summary>Null where there is nothing to keep.</summary>
    public static Credential? Of(string? password, string? refreshToken, string? accessToken = null) =>
        string.IsNullOrEmpty(password) && string.IsNullOrEmpty(refreshToken) && string.IsNullOrEmpty(accessToken)
            ? null
            : new Credential(password, refreshToken, accessToken);

    public override string ToString() => nameof(Credential);
}

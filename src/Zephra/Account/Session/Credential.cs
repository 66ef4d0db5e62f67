namespace Zephra.Account;

/// <summary>The secrets that open an account. They must never be written to a plain file.</summary>
public sealed record Credential(string? Password, string? RefreshToken, string? AccessToken = null)
{
    /// <summary>Gives null if all values are empty.</summary>
    public static Credential? Of(string? password, string? refreshToken, string? accessToken = null) =>
        string.IsNullOrEmpty(password) && string.IsNullOrEmpty(refreshToken) && string.IsNullOrEmpty(accessToken)
            ? null
            : new Credential(password, refreshToken, accessToken);

    public override string ToString() => nameof(Credential);
}

namespace Zephra.Shops;

/// <summary>Opens the web pages of the payments service in the player's browser.</summary>
public interface IPaymentPages
{
    /// <summary>Gives the secret that identifies the player to a page: a one-time code if the backend offers one, or else his access token.</summary>
    /// <exception cref="ServiceException">The token could not be renewed, or the backend gave no code.</exception>
    Task<string> GetCredential(CancellationToken ct);

    void Open(string page, params (string Key, string? Value)[] query);
}

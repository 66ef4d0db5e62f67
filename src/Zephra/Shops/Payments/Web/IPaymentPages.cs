namespace Zephra.Shops;

/// <summary>The pages of the payments service, which open in the player's browser.</summary>
public interface IPaymentPages
{
    /// <summary>What tells a page who the player is: a code for this once where the backend has such codes, or else his token.</summary>
    /// <exception cref="ServiceException">There is none to be had.</exception>
    Task<string> GetCredential(CancellationToken ct);

    void Open(string page, params (string Key, string? Value)[] query);
}

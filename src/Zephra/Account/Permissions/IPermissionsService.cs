namespace Zephra.Account;

public interface IPermissionsService
{
    /// <summary>The level from which a player's words are trusted.</summary>
    Task<int> GetTrustLevel(CancellationToken ct);
}

namespace Zephra.Account;

public interface IPermissionsService
{
    /// <summary>The level that a player must reach before his texts are trusted.</summary>
    Task<int> GetTrustLevel(CancellationToken ct);
}

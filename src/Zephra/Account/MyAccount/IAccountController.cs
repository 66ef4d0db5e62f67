namespace Zephra.Account;

public interface IAccountController
{
    Task<IAccount> GetMyAccount(CancellationToken ct);

    /// <summary>Gives true only if the backend has confirmed the deletion.</summary>
    Task<bool> DeleteMyAccount(CancellationToken ct);
}

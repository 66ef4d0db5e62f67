namespace Zephra.Account;

public interface IAccountController
{
    Task<IAccount> GetMyAccount(CancellationToken ct);

    /// <summary>True only where the backend has deleted it.</summary>
    Task<bool> DeleteMyAccount(CancellationToken ct);
}

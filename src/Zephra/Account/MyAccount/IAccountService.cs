namespace Zephra.Account;

public interface IAccountService
{
    /// <summary>True only where the backend says that it has deleted the account.</summary>
    Task<bool> DeleteAccount(Account account, CancellationToken ct);
}

namespace Zephra.Account;

public interface IAccountService
{
    /// <summary>Gives true only if the backend has confirmed the deletion.</summary>
    Task<bool> DeleteAccount(Account account, CancellationToken ct);
}

/*
 * Deletes an account by sending its login and profile ids to the backend.
 */
namespace Zephra.Account;

public sealed class AccountService : IAccountService
{
    public Task<bool> DeleteAccount(Account account, CancellationToken ct) => new DeleteLoginProfileRequest(account.Id, account.ProfileId).TrySend(ct);
}

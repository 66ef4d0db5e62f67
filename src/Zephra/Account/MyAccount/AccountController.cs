/*
 * Answers account requests from the repository; deletion reads the account first, because the
 * service needs its ids.
 */
namespace Zephra.Account;

public sealed class AccountController(IAccountRepository repository, IAccountService service) : IAccountController
{
    public async Task<IAccount> GetMyAccount(CancellationToken ct) => await repository.GetAccount(ct);

    public async Task<bool> DeleteMyAccount(CancellationToken ct) => await service.DeleteAccount(await repository.GetAccount(ct), ct);
}

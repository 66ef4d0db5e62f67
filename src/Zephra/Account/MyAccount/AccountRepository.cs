/*
 * Builds an account from the current session and the privacy controller's answer, afresh on each
 * call.
 */
namespace Zephra.Account;

public sealed class AccountRepository : IAccountRepository
{
    public async Task<Account> GetAccount(CancellationToken token)
    {
        // Without both a login and a profile the result is a blank account, not null, and the
        // privacy controller is not asked.
        if (DataModels.Get<UserSession>() is not { Login: { } login, Profile: { } profile })
            return new Account();

        var hasCompletedRegistration = await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(token);
        // IsRegistered needs both conditions: a guest stays false even with a completed
        // registration.
        return new Account
        {
            Id = login.Id ?? "",
            Name = profile.Name ?? "",
            Region = profile.Country ?? "",
            Created = profile.Created,
            IsVip = profile.IsMember,
            IsRegistered = hasCompletedRegistration && !profile.IsGuest(),
            ProfileId = profile.Id ?? "",
        };
    }
}

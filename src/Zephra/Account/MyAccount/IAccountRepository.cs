namespace Zephra.Account;

/// <summary>The signed-in player's account, for features that need not know the session.</summary>
public interface IAccountRepository
{
    /// <summary>An empty account where nobody is signed in.</summary>
    Task<Account> GetAccount(CancellationToken token);
}

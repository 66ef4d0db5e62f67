namespace Zephra.Account;

/// <summary>Gives access to the signed-in player's account without depending on the session.</summary>
public interface IAccountRepository
{
    /// <summary>The player's account; an empty one if nobody is signed in.</summary>
    Task<Account> GetAccount(CancellationToken token);
}

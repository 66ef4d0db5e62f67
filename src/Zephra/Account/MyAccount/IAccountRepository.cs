namespace Zephra.Account;

/// <summary>The signed-in player's account, for features that need not know the session.</summary>
public interface IAccountRepository
{
    /// <summary>An empty account where nobody is signed in.</summary>
    Task<Account> GetAccount(CancellationToken token);
}

public sealed record Account : IAccount
{
    public string Id { get; init; } = "";

    public string Name { get; init; } = "";

    public string Region { get; init; } = "";

    public DateTime Created { get; init; }

    public bool IsVip { get; init; }

    public bool IsRegistered { get; init; }

    public string ProfileId { get; init; } = "";
}

namespace Zephra.Account;

public interface IAccount
{
    /// <summary>Of the login.</summary>
    string Id { get; }

    string Name { get; }

    /// <summary>The player's country.</summary>
    string Region { get; }

    DateTime Created { get; }

    bool IsVip { get; }

    bool IsRegistered { get; }
}

namespace Zephra.Account;

public interface IAccount
{
    /// <summary>The login's id.</summary>
    string Id { get; }

    string Name { get; }

    /// <summary>The code of the player's country.</summary>
    string Region { get; }

    DateTime Created { get; }

    bool IsVip { get; }

    bool IsRegistered { get; }
}

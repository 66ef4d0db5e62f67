namespace Zephra.Account;

/// <summary>What a player may do only with an account of his own, and as a child only with a parent's consent.</summary>
public enum AccountDeed
{
    /// <summary>Chat, messages, comments, statuses, words with gifts.</summary>
    Write,
    Befriend,

    /// <summary>Show creations to everybody, and enter competitions.</summary>
    Show,

    /// <summary>Rewards of the calendar, codes, the coins for registering.</summary>
    Claim,

    /// <summary>Packages of coins, diamonds or VIP days. Only guests may not, who might lose what they have paid for.</summary>
    Buy,
    Subscribe,
}

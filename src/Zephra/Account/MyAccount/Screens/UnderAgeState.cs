namespace Zephra.Account;

public enum UnderAgeState
{
    /// <summary>The player is a child whose parents have not said yes. He can ask them, or see whom he has asked.</summary>
    NoMail = 0,
    UnderAge = 1,
    NotUnderage = 2,
}

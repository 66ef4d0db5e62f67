namespace Zephra.Account;

public enum UnderAgeState
{
    /// <summary>A child who has not given a parent's address yet.</summary>
    NoMail = 0,
    UnderAge = 1,
    NotUnderage = 2,
}

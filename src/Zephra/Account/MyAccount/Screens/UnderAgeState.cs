namespace Zephra.Account;

public enum UnderAgeState
{
    /// <summary>The player is a child who has not given a parent's e-mail address yet.</summary>
    NoMail = 0,
    UnderAge = 1,
    NotUnderage = 2,
}

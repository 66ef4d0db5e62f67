namespace Zephra.Account;

/// <summary>Returns a player who has requested a new password to the password screen.</summary>
public sealed class OpenLoginPresenterFromResetPasswordEvent(string loginName) : EventBase
{
    /// <summary>The name with its region, as in "GB|Name".</summary>
    public string LoginName { get; } = loginName;
}

namespace Zephra.Account;

public sealed class ResetPasswordSuccessEvent(string loginName, string emailAddress) : EventBase
{
    /// <summary>The login's name without its region.</summary>
    public string LoginName { get; } = loginName;

    public string EmailAddress { get; } = emailAddress;
}

namespace Zephra.Account;

public sealed class ResetPasswordSuccessEvent(string loginName, string emailAddress) : EventBase
{
    /// <summary>Without its region.</summary>
    public string LoginName { get; } = loginName;

    public string EmailAddress { get; } = emailAddress;
}

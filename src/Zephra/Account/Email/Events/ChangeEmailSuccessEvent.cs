namespace Zephra.Account;

/// <summary>The mail that confirms a change of address has been sent to the old address.</summary>
public sealed class ChangeEmailSuccessEvent(string emailAddress, string oldEmailAddress) : EventBase
{
    public string EmailAddress { get; } = emailAddress;

    public string OldEmailAddress { get; } = oldEmailAddress;
}

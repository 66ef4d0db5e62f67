namespace Zephra.Account;

/// <summary>The mail that confirms a first address is on its way.</summary>
public sealed class RegisterEmailSuccessEvent(string emailAddress) : EventBase
{
    public string EmailAddress { get; } = emailAddress;
}

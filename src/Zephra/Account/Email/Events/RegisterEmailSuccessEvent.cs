namespace Zephra.Account;

/// <summary>The mail that confirms the player's first address has been sent.</summary>
public sealed class RegisterEmailSuccessEvent(string emailAddress) : EventBase
{
    public string EmailAddress { get; } = emailAddress;
}

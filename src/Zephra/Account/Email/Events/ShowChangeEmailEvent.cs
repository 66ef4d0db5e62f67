/*
 * Asks for the change-address form and carries the address shown there.
 */
namespace Zephra.Account;

public sealed class ShowChangeEmailEvent(string currentEmail) : EventBase
{
    public string CurrentEmail { get; } = currentEmail;
}

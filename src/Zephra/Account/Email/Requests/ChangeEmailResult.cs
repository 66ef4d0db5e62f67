/*
 * Lists how an address change can end; NoEmailRegistered comes from a 409.
 */
namespace Zephra.Account;

public enum ChangeEmailResult
{
    Success = 0,
    Blocked = 1,
    AlreadySet = 2,
    Unknown = 3,
    NoEmailRegistered = 4,
}

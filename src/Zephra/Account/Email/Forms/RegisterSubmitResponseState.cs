/*
 * Names what the registration form shows; ClearState returns it to None.
 */
namespace Zephra.Account;

public enum RegisterSubmitResponseState
{
    None = 0,
    Success = 1,
    Blocked = 2,
    AlreadySet = 3,
    Unknown = 4,
}

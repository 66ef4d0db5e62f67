/*
 * Names the refusal that the change form shows; Unset means none.
 */
namespace Zephra.Account;

public enum ChangeEmailState
{
    Unset = 0,
    Blocked = 1,
    AlreadySet = 2,
}

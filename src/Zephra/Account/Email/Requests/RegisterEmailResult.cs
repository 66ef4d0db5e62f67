/*
 * Lists how the registration of a first address can end.
 */
namespace Zephra.Account;

public enum RegisterEmailResult
{
    Success = 0,
    Blocked = 1,
    AlreadySet = 2,
    Unknown = 3,
}

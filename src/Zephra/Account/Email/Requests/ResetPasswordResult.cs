/*
 * Lists how a request for a password reset can end.
 */
namespace Zephra.Account;

public enum ResetPasswordResult
{
    Success = 0,
    NoMatch = 1,
    Unknown = 2,
}

/*
 * Wraps the outcome of a password reset as the request's answer.
 */
namespace Zephra.Account;

public sealed record ResetPasswordResponse(ResetPasswordResult Result);

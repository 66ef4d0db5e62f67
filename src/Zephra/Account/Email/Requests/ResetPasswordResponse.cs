namespace Zephra.Account;

public enum ResetPasswordResult
{
    Success = 0,
    NoMatch = 1,
    Unknown = 2,
}

public sealed record ResetPasswordResponse(ResetPasswordResult Result);

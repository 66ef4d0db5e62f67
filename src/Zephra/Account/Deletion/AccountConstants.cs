namespace Zephra.Account;

public static class AccountConstants
{
    /// <summary>Days between the deletion of an account and its removal.</summary>
    public const int DELETED_GRACE_PERIOD = 90;
}

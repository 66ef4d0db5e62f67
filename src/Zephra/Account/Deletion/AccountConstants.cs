namespace Zephra.Account;

public static class AccountConstants
{
    /// <summary>Number of days after which a deleted account is removed for good.</summary>
    public const int DELETED_GRACE_PERIOD = 90;
}

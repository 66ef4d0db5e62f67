namespace Zephra.Account;

/// <summary>Has the backend send the mails that protect an account, and opens the popup that fits its answer.</summary>
public interface IAccountRecoveryController
{
    Task<bool> ResetPassword(string loginName, string emailAddress, CancellationToken ct);

    Task<RegisterEmailResult> RegisterEmail(string emailAddress, CancellationToken ct);

    Task<ChangeEmailResult> ChangeEmail(string emailAddress, string oldEmailAddress, CancellationToken ct);
}

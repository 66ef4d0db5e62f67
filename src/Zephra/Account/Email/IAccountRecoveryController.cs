namespace Zephra.Account;

/// <summary>Asks for the mails that protect an account, and opens the popups that follow from the answer.</summary>
public interface IAccountRecoveryController
{
    Task<bool> ResetPassword(string loginName, string emailAddress, CancellationToken ct);

    Task<RegisterEmailResult> RegisterEmail(string emailAddress, CancellationToken ct);

    Task<ChangeEmailResult> ChangeEmail(string emailAddress, string oldEmailAddress, CancellationToken ct);
}

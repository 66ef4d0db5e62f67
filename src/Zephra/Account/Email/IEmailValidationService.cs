namespace Zephra.Account;

/// <summary>Has the backend send the mails with which a player confirms his address. A refusal is returned as a result, not thrown.</summary>
public interface IEmailValidationService
{
    /// <param name="loginName">The name without its region; the region is that of the player's current country.</param>
    Task<ResetPasswordResponse> ResetPassword(string loginName, string emailAddress, CancellationToken ct);

    Task<RegisterEmailResponse> RegisterEmail(string emailAddress, CancellationToken ct);

    Task<ChangeEmailResponse> ChangeEmail(string emailAddress, CancellationToken ct);
}

namespace Zephra.Account;

/// <summary>Has the backend send the mails by which a player proves that an address is his. A refusal is a result, not a failure.</summary>
public interface IEmailValidationService
{
    /// <summary>The name is that without a region; the player's country says which one it is.</summary>
    Task<ResetPasswordResponse> ResetPassword(string loginName, string emailAddress, CancellationToken ct);

    Task<RegisterEmailResponse> RegisterEmail(string emailAddress, CancellationToken ct);

    Task<ChangeEmailResponse> ChangeEmail(string emailAddress, CancellationToken ct);
}

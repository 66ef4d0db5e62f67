/*
 * Sends the three e-mail requests. Where TrySend gives null, the caller receives a response with
 * Unknown and can read Result without a null check.
 */
namespace Zephra.Account;

public sealed class EmailValidationService : IEmailValidationService
{
    /// <summary>
    /// The request takes the address before the name, the reverse of this method; both are strings,
    /// so the compiler would not notice a swap.
    /// </summary>
    public async Task<ResetPasswordResponse> ResetPassword(string loginName, string emailAddress, CancellationToken ct) =>
        await new ResetPasswordRequest(emailAddress, loginName).TrySend(ct) ?? new(ResetPasswordResult.Unknown);

    public async Task<RegisterEmailResponse> RegisterEmail(string emailAddress, CancellationToken ct) =>
        await new RegisterEmailRequest(emailAddress).TrySend(ct) ?? new(RegisterEmailResult.Unknown);

    public async Task<ChangeEmailResponse> ChangeEmail(string emailAddress, CancellationToken ct) =>
        await new ChangeEmailRequest(emailAddress).TrySend(ct) ?? new(ChangeEmailResult.Unknown);
}

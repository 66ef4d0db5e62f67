/*
 * Sends the e-mail requests of the account forms through the validation service and publishes an
 * event for the results that need a popup. The result is also returned, so that the calling form
 * can close or show a reason itself.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class AccountRecoveryController(IEventBus eventBus, IEmailValidationService service) : IAccountRecoveryController
{
    /// <summary>Delays the error popup, so that it opens after the form and lies above it.</summary>
    private const float SecondsBeforeError = 0.7f;

    /// <summary>
    /// Returns true only on success. NoMatch has its own failure event; any other result, such as
    /// Unknown after a request without an answer, leads to the generic error.
    /// </summary>
    public async Task<bool> ResetPassword(string loginName, string emailAddress, CancellationToken ct)
    {
        var result = (await service.ResetPassword(loginName, emailAddress, ct)).Result;
        if (result == ResetPasswordResult.Success)
            eventBus.Publish(new ResetPasswordSuccessEvent(loginName, emailAddress));
        else if (result == ResetPasswordResult.NoMatch)
            eventBus.Publish(new ResetPasswordFailureEvent());
        else
            eventBus.Publish(new GenericErrorPopupEvent());
        return result == ResetPasswordResult.Success;
    }

    public async Task<RegisterEmailResult> RegisterEmail(string emailAddress, CancellationToken ct)
    {
        var result = (await service.RegisterEmail(emailAddress, ct)).Result;
        // Blocked and AlreadySet publish nothing; the caller learns of them only from the returned
        // result.
        if (result == RegisterEmailResult.Success)
            eventBus.Publish(new RegisterEmailSuccessEvent(emailAddress));
        else if (result is not (RegisterEmailResult.Blocked or RegisterEmailResult.AlreadySet))
            eventBus.Publish(new GenericErrorPopupEvent());
        return result;
    }

    public async Task<ChangeEmailResult> ChangeEmail(string emailAddress, string oldEmailAddress, CancellationToken ct)
    {
        var result = (await service.ChangeEmail(emailAddress, ct)).Result;
        // Without an address to change, the register form is opened first. NoEmailRegistered then
        // also reaches the last branch below, so the generic error follows after 0.7 seconds, and
        // the caller gets the result only after that wait.
        if (result == ChangeEmailResult.NoEmailRegistered)
        {
            eventBus.Publish(new ShowRegisterEmailEvent());
            await App.Loop.Seconds(SecondsBeforeError, ct);
        }

        if (result == ChangeEmailResult.Success)
            eventBus.Publish(new ChangeEmailSuccessEvent(emailAddress, oldEmailAddress));
        else if (result is not (ChangeEmailResult.Blocked or ChangeEmailResult.AlreadySet))
            eventBus.Publish(new GenericErrorPopupEvent());
        return result;
    }
}

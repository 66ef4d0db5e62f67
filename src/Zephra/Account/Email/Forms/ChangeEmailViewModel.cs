/*
 * Sends the change request through the recovery controller and either closes the form or sets
 * State, which the view displays. The controller publishes the success and error events before its
 * answer arrives, so only the form and the analytics steps are handled here.
 */
using Zephra.Analytics;

namespace Zephra.Account;

public sealed class ChangeEmailViewModel(IAccountRecoveryController recovery, IEventBus eventBus, IAnalyticsPathManager paths)
    : OwnEmailViewModel(eventBus, paths)
{
    public string CurrentEmail { get; private set; } = "";

    public ChangeEmailState State
    {
        get;
        private set => SetField(ref field, value);
    }

    /// <summary>
    /// Has to run before the view is bound, because the view reads CurrentEmail once at that point.
    /// </summary>
    public ChangeEmailViewModel WithContext(string currentEmail)
    {
        CurrentEmail = currentEmail;
        return this;
    }

    public void SubmitChangeEmailRequest() => Submit(ct => recovery.ChangeEmail(Email, CurrentEmail, ct), HandleSubmitResponse);

    public void ClearState() => State = ChangeEmailState.Unset;

    private void HandleSubmitResponse(ChangeEmailResult result)
    {
        switch (result)
        {
            case ChangeEmailResult.Success:
                SendStateEvent(QuillfenPathConstants.STEP_EMAIL_REGISTRATION_SUBMITTED);
                Close();
                break;
            // The controller has already asked for the register form, so this one makes way for
            // it.
            case ChangeEmailResult.NoEmailRegistered:
                Close();
                break;
            case ChangeEmailResult.Blocked:
                SendStateEvent(QuillfenPathConstants.STEP_EMAIL_BLOCKED);
                State = ChangeEmailState.Blocked;
                break;
            case ChangeEmailResult.AlreadySet:
                SendStateEvent(QuillfenPathConstants.STEP_EMAIL_ALREADY_EXISTS);
                State = ChangeEmailState.AlreadySet;
                break;
            // The form stays open with its text, so the player can try again after the generic
            // error.
            default:
                SendStateEvent(QuillfenPathConstants.STEP_EMAIL_FAILED);
                break;
        }
    }
}

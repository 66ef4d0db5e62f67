/*
 * Sends the player's first address through the recovery controller and turns the answer into a
 * state for the view and a step for analytics. ResponseState is set only in here; the view watches
 * it and resets it through ClearState.
 */
using Zephra.Analytics;

namespace Zephra.Account;

public sealed class RegisterEmailViewModel(IEventBus eventBus, IAccountRecoveryController recovery, IAnalyticsPathManager paths)
    : OwnEmailViewModel(eventBus, paths)
{
    public RegisterSubmitResponseState ResponseState
    {
        get;
        private set => SetField(ref field, value);
    }

    public void SubmitRegisterEmailRequest() => Submit(ct => recovery.RegisterEmail(Email, ct), HandleSubmitResponse);

    public void ClearState() => ResponseState = RegisterSubmitResponseState.None;

    /// <summary>
    /// One switch picks both values, so state and step cannot drift apart: AlreadySet yields the
    /// AlreadySet state and STEP_EMAIL_ALREADY_EXISTS. Results without an arm count as Unknown.
    /// </summary>
    private void HandleSubmitResponse(RegisterEmailResult result)
    {
        (ResponseState, var location) = result switch
        {
            RegisterEmailResult.Success => (RegisterSubmitResponseState.Success, QuillfenPathConstants.STEP_EMAIL_REGISTRATION_SUBMITTED),
            RegisterEmailResult.Blocked => (RegisterSubmitResponseState.Blocked, QuillfenPathConstants.STEP_EMAIL_BLOCKED),
            RegisterEmailResult.AlreadySet => (RegisterSubmitResponseState.AlreadySet, QuillfenPathConstants.STEP_EMAIL_ALREADY_EXISTS),
            _ => (RegisterSubmitResponseState.Unknown, QuillfenPathConstants.STEP_EMAIL_FAILED),
        };
        SendStateEvent(location);
    }
}

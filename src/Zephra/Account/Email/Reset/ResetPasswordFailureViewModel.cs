/*
 * Reports the player's steps on the failure screen to the login path, leaving the trip to the help
 * centre to PasswordHelp.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordFailureViewModel(IEventBus eventBus, IAnalyticsPathManager paths) : ViewModel
{
    private readonly PasswordHelp help =
        new(eventBus, paths, QuillfenPathConstants.STEP_PASSWORD_HELP, QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST_FAILURE);

    public void OpenHelpCenter() => help.Open();

    public void SetApplicationFocus(bool hasFocus) => help.SetApplicationFocus(hasFocus);

    /// <summary>
    /// Reports that the player is back at the reset request.
    /// </summary>
    public void End() => paths.TraverseLogin(QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST);
}

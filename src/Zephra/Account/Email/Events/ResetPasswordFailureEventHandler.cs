/*
 * Records the failed reset request as a step of the login path, then opens the failure popup,
 * which needs no data from the event.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordFailureEventHandler(IViewManager viewManager, IAnalyticsPathManager paths) : IEventHandler<ResetPasswordFailureEvent>
{
    public void Execute(ResetPasswordFailureEvent e)
    {
        paths.TraverseLogin(QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST_FAILURE);
        viewManager.OpenInFront<ResetPasswordFailureView>("zep_reset_password_failure_popup").Show(ViewModelFactory.Create<ResetPasswordFailureViewModel>);
    }
}

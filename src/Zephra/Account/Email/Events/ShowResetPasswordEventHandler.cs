/*
 * Records a step of the login path, then opens the reset form with the name from the event, or
 * with an empty string where that is null.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowResetPasswordEventHandler(IViewManager viewManager, IAnalyticsPathManager paths) : IEventHandler<ShowResetPasswordEvent>
{
    public void Execute(ShowResetPasswordEvent e)
    {
        paths.TraverseLogin(QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST);
        viewManager.OpenInFront<ResetPasswordView>("zep_reset_password_popup")
            .Show(() => ViewModelFactory.Create<ResetPasswordViewModel>().WithContext(e.UserName ?? ""));
    }
}

/*
 * Records a step of the e-mail registration path, then opens the change form, whose view model
 * receives the current address before it is shown.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowChangeEmailEventHandler(IViewManager viewManager, IAnalyticsPathManager paths) : IEventHandler<ShowChangeEmailEvent>
{
    public void Execute(ShowChangeEmailEvent e)
    {
        paths.TraverseEmailRegistration(QuillfenPathConstants.STEP_CHANGE_EMAIL);
        viewManager.OpenInFront<ChangeEmailView>("zep_options_email_change")
            .Show(() => ViewModelFactory.Create<ChangeEmailViewModel>().WithContext(e.CurrentEmail));
    }
}

/*
 * Records a step of the e-mail registration path, then opens the form for a first address, which
 * takes no data from the event.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowRegisterEmailEventHandler(IViewManager viewManager, IAnalyticsPathManager paths) : IEventHandler<ShowRegisterEmailEvent>
{
    public void Execute(ShowRegisterEmailEvent e)
    {
        paths.TraverseEmailRegistration(QuillfenPathConstants.STEP_REGISTER_EMAIL);
        viewManager.OpenInFront<RegisterEmailView>("zep_options_email_register").Show(ViewModelFactory.Create<RegisterEmailViewModel>);
    }
}

/*
 * Records the successful reset request as a login step, then opens the mail-sent popup in its
 * reset state.
 */
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordSuccessEventHandler(IViewManager viewManager, IAnalyticsPathManager paths, IEventBus eventBus)
    : IEventHandler<ResetPasswordSuccessEvent>
{
    public void Execute(ResetPasswordSuccessEvent e)
    {
        paths.TraverseLogin(QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST_SUCCESS);
        // For a logged-out player, closing the popup publishes a login event whose name is built
        // as region|name, because e.LoginName has no region. A logged-in player gets null, and
        // nothing follows.
        viewManager.OpenInFront<EmailSentView>(EmailSentView.Template).Show(() => new EmailSentViewModel(
            e.EmailAddress,
            e.LoginName,
            EmailSentState.Reset,
            eventBus,
            DataModels.Get<UserSession>().IsLoggedIn() ? null : new OpenLoginPresenterFromResetPasswordEvent($"{CurrentCountryModel.OrDefault.Region}|{e.LoginName}")));
    }
}

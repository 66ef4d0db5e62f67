/*
 * Records the password step in analytics itself, since it opens the password screen without
 * passing through ScreenEventHandler. IsNameTyped stays false, so "Back" can lead to the list.
 */
using Zephra.Analytics;

namespace Zephra.Account;

public sealed class OpenLoginPresenterFromResetPasswordEventHandler(IAnalyticsPathManager paths, IEventBus eventBus)
    : IEventHandler<OpenLoginPresenterFromResetPasswordEvent>
{
    public void Execute(OpenLoginPresenterFromResetPasswordEvent e)
    {
        paths.TraversePath(QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_ENTER_PASSWORD, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        eventBus.Publish(new OpenLoginPresenterEvent(OpenLoginPresenterType.Password, e.LoginName));
    }
}

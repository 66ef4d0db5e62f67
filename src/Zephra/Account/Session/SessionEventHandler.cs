/*
 * Carries out session events on an existing UserSession and does nothing if there is none.
 * FAILED_TO_REFRESH_TOKEN has no case here and is ignored.
 */
namespace Zephra.Account;

public class SessionEventHandler : IEventHandler<SessionEvent>
{
    public void Execute(SessionEvent e)
    {
        switch (e.Type)
        {
            case SessionEventType.CLEAR_CURRENT_SESSION:
                HandleClearCurrentSession(e);
                break;
            case SessionEventType.CLEAR_IS_LOGGED_IN:
                DataModels.GetIfExist<UserSession>()?.ClearIsLoggedIn();
                break;
        }
    }

    protected virtual void HandleClearCurrentSession(SessionEvent e)
    {
        if (DataModels.GetIfExist<UserSession>() is not { } session)
            return;

        // Must precede Reset, which drops the Login that this call needs to update the login
        // history.
        session.ClearPasswordAndToken();
        session.Reset();
    }
}

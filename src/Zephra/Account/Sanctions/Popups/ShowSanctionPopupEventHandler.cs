/*
 * Turns a sanction's name into the event for its popup, whose own handler then opens it. For a
 * lock, ClearSession publishes the logout or login screen event before the popup's event goes out.
 */
namespace Zephra.Account;

/// <summary>Opens the popup that fits a sanction. If the sanction is a lock, the player is signed out first.</summary>
public class ShowSanctionPopupEventHandler(IEventBus eventBus) : IEventHandler<ShowSanctionPopupEvent>
{
    public virtual void Execute(ShowSanctionPopupEvent e)
    {
        // Without data, or with a null or empty name, nothing is shown and the session goes on.
        if (e.Data is { SanctionType: { Length: > 0 } type })
            HandleSanction(type, e.Data.MinutesRemaining);
    }

    /// <summary>
    /// Case is ignored, and an unknown name counts as a permanent lock: "other" ends the session
    /// and opens the default lock popup.
    /// </summary>
    public void HandleSanction(string sanctionType, int minutesRemaining)
    {
        (EventBase Popup, bool IsLock) sanction = sanctionType.ToLowerInvariant() switch
        {
            "firstwarning" => (new ShowFirstWarningPopupEvent(), false),
            "muteforminutes" => (new ShowMuteForMinutesPopupEvent(minutesRemaining), false),
            "helpline" => (new ShowHelplinePopupEvent(), false),
            "lockforminutes" => (new ShowLockedForMinutesPopupEvent(minutesRemaining), true),
            "locksoft" => (new ShowSoftLockedPopupEvent(), true),
            _ => (new ShowDefaultLockedPopupEvent(), true),
        };
        if (sanction.IsLock)
            ClearSession();
        eventBus.Publish(sanction.Popup);
    }

    protected virtual void ClearSession()
    {
        // Without a session there is nothing to log out of, so the login screen is requested
        // directly.
        if (DataModels.Get<UserSession>().IsLoggedIn())
            eventBus.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        else
            eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
    }
}

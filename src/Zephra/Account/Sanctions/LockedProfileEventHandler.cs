/*
 * Opens the help page that a LockedProfileEvent names. Execute picks a virtual method by type, and
 * each passes the request to LockedProfileController, which publishes the page's address.
 */
namespace Zephra.Account;

public class LockedProfileEventHandler : IEventHandler<LockedProfileEvent>
{
    private static LockedProfileController Pages => Controllers.Get<LockedProfileController>();

    public void Execute(LockedProfileEvent e)
    {
        switch (e.Type)
        {
            case LockedProfileEventType.OPEN_SAFETY:
                HandleOpenSafety(e);
                break;
            case LockedProfileEventType.OPEN_SAFETY_FIRST_TIME:
                HandleOpenSafetyFirstTime(e);
                break;
            case LockedProfileEventType.OPEN_HELP:
                HandleOpenHelp(e);
                break;
            case LockedProfileEventType.OPEN_PRIVACY:
                HandleOpenPrivacy(e);
                break;
            case LockedProfileEventType.OPEN_TERMS:
                HandleOpenTerms(e);
                break;
        }
    }

    protected virtual void HandleOpenSafety(LockedProfileEvent e) => Pages.OpenSafety();

    /// <summary>
    /// Opens the safety rules only if this player has no mark yet. It goes through
    /// HandleOpenSafety, so an override of that method applies here too.
    /// </summary>
    protected virtual void HandleOpenSafetyFirstTime(LockedProfileEvent e)
    {
        if (Pages.HasSeenSafety())
            return;

        HandleOpenSafety(e);
        // Set after the page was requested, so an exception there leaves the player unmarked.
        Pages.MarkSafetySeen();
    }

    protected virtual void HandleOpenHelp(LockedProfileEvent e) => Pages.OpenHelp();

    protected virtual void HandleOpenPrivacy(LockedProfileEvent e) => Pages.OpenPrivacy();

    protected virtual void HandleOpenTerms(LockedProfileEvent e) => Pages.OpenTerms();
}

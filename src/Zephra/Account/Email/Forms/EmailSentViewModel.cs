/*
 * Carries the data of the mail-sent popup. OpenMail chooses the password mail or the address mail
 * by the state, and End, called as the view closes, publishes the follow-up event if one was
 * given.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class EmailSentViewModel(string email, string? loginName, EmailSentState state, IEventBus eventBus, EventBase? closedEvent = null) : ViewModel
{
    /// <summary>The address to which the mail was sent.</summary>
    public string Email => email;

    public string? LoginName => loginName;

    public EmailSentState EmailSentState => state;

    public void OpenMail()
    {
        if (state == EmailSentState.Reset)
            LocalMail.OpenForPassword(loginName ?? "");
        else
            LocalMail.OpenForAddress();
    }

    public void End()
    {
        if (closedEvent is not null)
            eventBus.Publish(closedEvent);
    }
}

/*
 * Opens the mail-sent popup in its registration state, with the new address and the profile's
 * name, which is null without a profile.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class RegisterEmailSuccessEventHandler(IViewManager viewManager, IEventBus eventBus) : IEventHandler<RegisterEmailSuccessEvent>
{
    public void Execute(RegisterEmailSuccessEvent e) => viewManager.OpenInFront<EmailSentView>(EmailSentView.Template)
        .Show(() => new EmailSentViewModel(e.EmailAddress, DataModels.Get<UserSession>().Profile?.Name, EmailSentState.Registration, eventBus));
}

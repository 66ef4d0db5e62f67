using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells the player that the confirmation mail was sent to his old address.</summary>
public sealed class ChangeEmailSuccessEventHandler(IViewManager viewManager, IEventBus eventBus) : IEventHandler<ChangeEmailSuccessEvent>
{
    public void Execute(ChangeEmailSuccessEvent e) => viewManager.OpenInFront<EmailSentView>(EmailSentView.Template)
        .Show(() => new EmailSentViewModel(e.OldEmailAddress, DataModels.Get<UserSession>().Profile?.Name, EmailSentState.Change, eventBus));
}

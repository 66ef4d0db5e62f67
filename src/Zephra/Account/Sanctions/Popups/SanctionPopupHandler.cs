using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens a sanction's popup, which stays open when the scene changes. A warning or mute ends with the session; a lock is told after it.</summary>
public abstract class SanctionPopupHandler<TEvent>(IViewManager viewManager) : OpenViewEventHandler<TEvent>(viewManager)
    where TEvent : EventBase
{
    public sealed override void Execute(TEvent eventItem) => Open(CreateViewModel(eventItem)).Detach("The player was not told of his sanction");

    protected abstract GenericPopupViewModel CreateViewModel(TEvent e);

    private async Task Open(GenericPopupViewModel model)
    {
        // After a lock the sign-in screens open later than this popup; in the front layer they would cover it.
        var isLock = model is SanctionPopupViewModel { IsLock: true };
        if (await ViewManager.OpenSafetyPopupAsync(isLock ? "Critical" : "Front", persistent: true, CancellationToken.None) is { } popup)
            popup.ViewModel = isLock ? model : ViewModelFactory.WithCloseOnLogout(model);
    }
}

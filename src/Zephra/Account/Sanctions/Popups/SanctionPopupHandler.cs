using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens a popup that outlasts the change of scene which a lock brings.</summary>
public abstract class SanctionPopupHandler<TEvent>(IViewManager viewManager) : OpenViewEventHandler<TEvent>(viewManager)
    where TEvent : EventBase
{
    public sealed override void Execute(TEvent eventItem) => Open(CreateViewModel(eventItem)).Detach("The player was not told of his sanction");

    protected abstract GenericPopupViewModel CreateViewModel(TEvent e);

    private async Task Open(GenericPopupViewModel model)
    {
        // The screens of the sign-in open after the popup of a lock, and would cover it.
        var layer = model is SanctionPopupViewModel { IsLock: true } ? "Critical" : "Front";
        if (await ViewManager.OpenSafetyPopupAsync(layer, persistent: true, CancellationToken.None) is { } popup)
            popup.ViewModel = model;
    }
}

using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Handles an event by opening the membership popup.</summary>
public abstract class VipPopupHandler<TEvent>(IViewManager viewManager) : IEventHandler<TEvent>
    where TEvent : EventBase
{
    public void Execute(TEvent e) => Open(e).Detach("The player was not told of his membership");

    protected virtual string GetLayer(TEvent e) => "Front";

    protected abstract VipPopupViewModelBase CreateModel(TEvent e);

    /// <summary>Opens the popup, and ends when the player has closed it.</summary>
    protected virtual async Task Open(TEvent e)
    {
        if (await viewManager.OpenVipPopupAsync(GetLayer(e), CancellationToken.None) is not { } view)
            return;

        view.ViewModel = CreateModel(e);
        await App.Loop.Until(() => !view.IsAlive());
    }
}

/*
 * Creates the model, lets the subclass complete it, then opens the popup and attaches the model.
 */
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Handles an event by opening a popup above all other screens.</summary>
public abstract class PaymentPopupHandler<TEvent, TModel>(IViewManager viewManager) : IEventHandler<TEvent>
    where TEvent : EventBase
    where TModel : PaymentPopupViewModel
{
    /// <summary>
    /// Returns without waiting for the popup, since event handlers are synchronous.
    /// </summary>
    public void Execute(TEvent e) => Open(e).Detach("The player was not told what became of his purchase");

    /// <summary>
    /// Subclasses override this if the text depends on the event.
    /// </summary>
    protected virtual Task Describe(TModel model, TEvent e) => Task.CompletedTask;

    private async Task Open(TEvent e)
    {
        var model = ViewModelFactory.Create<TModel>();
        await Describe(model, e);
        // If no view is opened, the finished model is simply dropped.
        if (await viewManager.OpenGenericPopupAsync("Critical", persistent: false, CancellationToken.None) is { } view)
            view.ViewModel = model;
    }
}

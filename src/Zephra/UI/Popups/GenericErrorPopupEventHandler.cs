/*
 * Answers the event by opening a popup and giving it a model with the event's texts. Execute
 * returns without waiting for that.
 */
namespace Zephra.UI;

public sealed class GenericErrorPopupEventHandler(IViewManager viewManager) : IEventHandler<GenericErrorPopupEvent>
{
    public void Execute(GenericErrorPopupEvent e) => Open(e).Detach("The player was not told of an error");

    private async Task Open(GenericErrorPopupEvent e)
    {
        var view = await viewManager.OpenTemplateAsync<GenericFlexPopupView>(ViewManagerExtensions.FlexPopup, "Front", CancellationToken.None);
        // Without a view, no model is made and nothing is shown.
        if (view is not null)
            view.ViewModel = ViewModelFactory.Create<GenericInfoViewModel>().WithContext(e.Title, e.Body, "VYX2_OK");
    }
}

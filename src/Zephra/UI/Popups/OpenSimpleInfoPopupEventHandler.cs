/*
 * Opens the shared popup on the front layer and hands it the event's three keys; since Execute
 * returns before that is done, a failure is left to Detach.
 */
namespace Zephra.UI;

public sealed class OpenSimpleInfoPopupEventHandler(IViewManager viewManager) : IEventHandler<OpenSimpleInfoPopupEvent>
{
    public void Execute(OpenSimpleInfoPopupEvent e) => OpenPopup(e).Detach($"The message {e.TitleKey} could not be shown");

    private async Task OpenPopup(OpenSimpleInfoPopupEvent e)
    {
        var view = await viewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Front), persistent: false, CancellationToken.None);
        // The view may be null or destroyed by the time the await ends.
        if (view.IsAlive())
            view.ViewModel = ViewModelFactory.Create<GenericInfoViewModel>().WithContext(e.TitleKey, e.BodyKey, e.ButtonKey);
    }
}

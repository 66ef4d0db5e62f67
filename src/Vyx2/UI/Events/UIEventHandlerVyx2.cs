/*
 * Opens the screen that a SHOW_CUSTOMIZED event names, in the event's layer and with dontDestroy
 * set.
 */
namespace Vyx2.UI;

public sealed class UIEventHandlerVyx2 : IEventHandler<UIEventVYX2>
{
    public void Execute(UIEventVYX2 e)
    {
        if (e.Type == UIEventVYX2Type.SHOW_CUSTOMIZED)
            Managers.UIManager.OpenById(e.ShowCustomizedPayload.Id, e.ShowCustomizedPayload.Layer, dontDestroy: true);
    }
}

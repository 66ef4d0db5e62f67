/*
 * Passes each SupportEvent, by its Type, to one of three abstract methods, which get the whole
 * event and so can read its EventObject.
 */
namespace Zephra.UI;

/// <summary>Calls one method for each kind of event. A game derives from it to react.</summary>
public abstract class SupportEventHandler : IEventHandler<SupportEvent>
{
    public void Execute(SupportEvent e)
    {
        // Without a default case, a type not listed here is ignored silently, so a new one needs
        // its own case.
        switch (e.Type)
        {
            case SupportEventType.Button_Clicked:
                HandleButtonClicked(e);
                break;
            case SupportEventType.ItemList_Renderer_Clicked:
                HandleItemListRendererClicked(e);
                break;
            case SupportEventType.UI_Loaded:
                HandleUILoaded(e);
                break;
        }
    }

    protected abstract void HandleButtonClicked(SupportEvent e);

    protected abstract void HandleItemListRendererClicked(SupportEvent e);

    protected abstract void HandleUILoaded(SupportEvent e);
}

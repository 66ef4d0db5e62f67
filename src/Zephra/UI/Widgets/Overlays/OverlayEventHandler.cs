/*
 * Passes added and removed overlays on to OverlayTrackingController, which keeps the count. The
 * controller answers each with an OverlayEvent of its own, OVERLAY_ON or OVERLAY_OFF, and for
 * these the methods here do nothing unless a subclass overrides them.
 */
namespace Zephra.UI;

public class OverlayEventHandler : IEventHandler<OverlayEvent>
{
    public void Execute(OverlayEvent e)
    {
        switch (e.Type)
        {
            case OverlayEventType.OVERLAY_ADDED:
                HandleOverlayAdded(e);
                break;
            case OverlayEventType.OVERLAY_REMOVED:
                HandleOverlayRemoved(e);
                break;
            case OverlayEventType.OVERLAY_ON:
                HandleOverlayOn(e);
                break;
            case OverlayEventType.OVERLAY_OFF:
                HandleOverlayOff(e);
                break;
        }
    }

    protected virtual void HandleOverlayAdded(OverlayEvent e) => Controllers.Get<OverlayTrackingController>().AddedOverlay(e.IsVisible);

    protected virtual void HandleOverlayRemoved(OverlayEvent e) => Controllers.Get<OverlayTrackingController>().RemovedOverlay(e.IsVisible);

    /// <summary>
    /// Published before the count rises: for the first overlay, CurrentOverlays is still 0.
    /// </summary>
    protected virtual void HandleOverlayOn(OverlayEvent e)
    {
    }

    protected virtual void HandleOverlayOff(OverlayEvent e)
    {
    }
}

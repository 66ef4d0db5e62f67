namespace Zephra.UI;

/// <summary>Counts the overlays on the screen.</summary>
public sealed class OverlayTrackingController : BaseController
{
    /// <summary>The number of overlays. It changes only after the event about the change was published.</summary>
    public int CurrentOverlays { get; private set; }

    public void AddedOverlay(bool isVisible)
    {
        EventBus.Instance.Publish(new OverlayEvent(OverlayEventType.OVERLAY_ON, isVisible));
        CurrentOverlays++;
    }

    public void RemovedOverlay(bool isVisible)
    {
        EventBus.Instance.Publish(new OverlayEvent(OverlayEventType.OVERLAY_OFF, isVisible));
        CurrentOverlays--;
    }
}

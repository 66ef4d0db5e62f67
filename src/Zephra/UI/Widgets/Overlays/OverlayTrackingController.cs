namespace Zephra.UI;

/// <summary>Knows how many overlays lie over the screen.</summary>
public sealed class OverlayTrackingController : BaseController
{
    /// <summary>Those who hear of a change still see the count from before it.</summary>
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

/*
 * OverlaySettings announces ADDED and REMOVED; OverlayTrackingController answers with ON and OFF.
 */
namespace Zephra.UI;

public enum OverlayEventType
{
    OVERLAY_ADDED = 0,
    OVERLAY_REMOVED = 1,
    OVERLAY_ON = 2,
    OVERLAY_OFF = 3,
}

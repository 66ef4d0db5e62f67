/*
 * Tells handlers of TransformIsReadyEvent which container the event's Transform is.
 */
namespace Zephra.UI;

public enum TransformIsReadyEventType
{
    ACTIVITY_BAR_VIP_BUTTON_CONTAINER_READY = 0,
}

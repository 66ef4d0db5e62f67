using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Says that it is the line, and not the button, until something answers.</summary>
public sealed class ServicesSilentEventHandler : IEventHandler<ServicesSilentEvent>
{
    private GenericNotificationPopup? notice;

    public void Execute(ServicesSilentEvent e)
    {
        notice.OrNull()?.Close();
        notice = e.IsSilent && !WayBack.IsUnderWay ? GenericNotificationPopup.Open("VYX2_NO_ANSWER", formatItems: null, timeToExist: 0f, closeOnClickOutside: true) : null;
    }
}

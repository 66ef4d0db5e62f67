using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows a notice while the servers do not answer, so that the player does not blame the button he has pressed.</summary>
public sealed class ServicesSilentEventHandler : IEventHandler<ServicesSilentEvent>
{
    private GenericNotificationPopup? notice;

    public void Execute(ServicesSilentEvent e)
    {
        notice.OrNull()?.Close();
        notice = e.IsSilent && !WayBack.IsUnderWay ? GenericNotificationPopup.Open("VYX2_NO_ANSWER", formatItems: null, timeToExist: 0f, closeOnClickOutside: true) : null;
    }
}

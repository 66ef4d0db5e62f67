namespace Vyx2.Account;

public sealed class Vyx2UserEventHandler : IEventHandler<VYX2UserEvent>
{
    public void Execute(VYX2UserEvent e)
    {
        if (e.Type == VYX2UserEventType.REQUEST_LOGOUT)
            Controllers.Get<LogoutController>().TryLogout();
    }
}

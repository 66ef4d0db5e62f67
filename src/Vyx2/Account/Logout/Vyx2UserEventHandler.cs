/*
 * Hands a player's wish to log out, or to let somebody else play, to LogoutController, which
 * decides whether to ask him first.
 */
namespace Vyx2.Account;

public sealed class Vyx2UserEventHandler : IEventHandler<VYX2UserEvent>
{
    public void Execute(VYX2UserEvent e)
    {
        switch (e.Type)
        {
            case VYX2UserEventType.REQUEST_LOGOUT:
                Controllers.Get<LogoutController>().TryLogout();
                break;
            case VYX2UserEventType.LET_SOMEBODY_ELSE_PLAY:
                Controllers.Get<LogoutController>().LetSomebodyElsePlay();
                break;
        }
    }
}

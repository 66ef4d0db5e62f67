using Zephra.Account;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Tells a player in the next calm moment that his membership has ended while he plays.</summary>
public sealed class MembershipEventHandlerOverride : MembershipEventHandler
{
    protected override void HandleMembershipEnded(MembershipEvent e)
    {
        if (UnaskedPopups.AreWanted)
            new InitialVipEndedHandler().Greet(DataModels.Get<UserSession>().CancellationToken).Detach("The player was not told that his VIP time is over");
    }
}

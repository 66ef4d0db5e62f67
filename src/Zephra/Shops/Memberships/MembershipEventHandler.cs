namespace Zephra.Shops;

/// <summary>Leaves the news to those who show memberships, which listen for it themselves.</summary>
public class MembershipEventHandler : IEventHandler<MembershipEvent>
{
    public void Execute(MembershipEvent e)
    {
        if (e.Type == MembershipEventType.MEMBERSHIP_UPDATED)
            HandleMembershipUpdated(e);
    }

    protected virtual void HandleMembershipUpdated(MembershipEvent e)
    {
    }
}

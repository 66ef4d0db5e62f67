namespace Zephra.Shops;

/// <summary>Does nothing by default: features that show memberships listen to the event themselves.</summary>
public class MembershipEventHandler : IEventHandler<MembershipEvent>
{
    public void Execute(MembershipEvent e)
    {
        if (e.Type == MembershipEventType.MEMBERSHIP_UPDATED)
            HandleMembershipUpdated(e);
        else
            HandleMembershipEnded(e);
    }

    protected virtual void HandleMembershipUpdated(MembershipEvent e)
    {
    }

    protected virtual void HandleMembershipEnded(MembershipEvent e)
    {
    }
}

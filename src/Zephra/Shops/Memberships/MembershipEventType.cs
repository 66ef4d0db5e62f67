namespace Zephra.Shops;

public enum MembershipEventType
{
    MEMBERSHIP_UPDATED = 0,
}

namespace Zephra.Shops;

public enum MembershipEventType
{
    MEMBERSHIP_UPDATED = 0,

    /// <summary>The time of the player's membership has run out while he plays.</summary>
    MEMBERSHIP_ENDED = 1,
}

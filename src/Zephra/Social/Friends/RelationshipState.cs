namespace Zephra.Social;

/// <summary>What another player is to the one who is signed in.</summary>
public enum RelationshipState
{
    Undefined = 0,
    WaitingForOtherApproval = 1,
    WaitingForOwnApproval = 2,
    Approved = 3,
    Any = 4,
    BlockedBySelf = 5,
    BlockedByOther = 6,
}

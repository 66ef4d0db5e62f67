namespace Zephra.Social;

/// <summary>The relationship between the signed-in player and another one.</summary>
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

/*
 * Sorts relationship states into pending requests, blocks and the one state that allows a new
 * request.
 */
namespace Zephra.Social;

public static class RelationshipStateExtensions
{
    public static bool IsPending(this RelationshipState state) => state is RelationshipState.WaitingForOtherApproval or RelationshipState.WaitingForOwnApproval;

    public static bool IsBlocked(this RelationshipState state) => state is RelationshipState.BlockedBySelf or RelationshipState.BlockedByOther;

    /// <summary>
    /// Can be true for a player who has blocked this one, because GetRelationshipState reports such
    /// a block as Undefined.
    /// </summary>
    public static bool CanRequest(this RelationshipState state) => state == RelationshipState.Undefined;
}

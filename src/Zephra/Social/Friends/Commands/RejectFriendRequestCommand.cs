/*
 * Publishes that the player declines a friend request; CanExecute requires that the request still
 * awaits his answer.
 */
namespace Zephra.Social;

public sealed class RejectFriendRequestCommand(IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => Target.RelationshipState == RelationshipState.WaitingForOwnApproval;

    public override void Execute() => Publish(RelationshipEventType.REJECT_FRIEND_REQUEST);
}

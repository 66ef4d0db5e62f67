/*
 * Publishes that the player accepts a friend request; CanExecute requires that the request still
 * awaits his answer.
 */
namespace Zephra.Social;

public sealed class AcceptFriendRequestCommand(IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => Target.RelationshipState == RelationshipState.WaitingForOwnApproval;

    public override void Execute() => Publish(RelationshipEventType.ACCEPT_FRIEND_REQUEST);
}

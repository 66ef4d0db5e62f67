/*
 * Publishes that the player takes back a friend request; CanExecute requires that the target's
 * approval is pending.
 */
namespace Zephra.Social;

public sealed class CancelFriendRequestCommand(IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => Target.RelationshipState == RelationshipState.WaitingForOtherApproval;

    public override void Execute() => Publish(RelationshipEventType.DELETE_OUTBOUND_FRIEND_REQUEST);
}

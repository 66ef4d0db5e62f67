/*
 * Publishes the end of a friendship on the event bus passed in; CanExecute requires an approved
 * friend.
 */
namespace Zephra.Social;

public sealed class RemoveFriendCommand(IEventBus eventBus, IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => Target.RelationshipState == RelationshipState.Approved;

    public override void Execute() => eventBus.Publish(new RelationshipEvent(RelationshipEventType.REMOVE_FRIEND, Target.Id));
}

/*
 * Opens the messenger for a conversation with the target, unless that is the player himself or the
 * relationship is blocked.
 */
using Zephra.Analytics;

namespace Zephra.Social;

public sealed class OpenChatCommand(IEventBus eventBus, IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf && !Target.RelationshipState.IsBlocked();

    public override void Execute()
    {
        // Notes where the conversation starts before the messenger is asked to open.
        ConversationUsage.Begin(QuillfenFeatureSenderConstants.OTHER_PROFILE);
        eventBus.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE_ID, Target.Id));
    }
}

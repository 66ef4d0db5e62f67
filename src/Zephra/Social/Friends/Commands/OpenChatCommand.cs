using Zephra.Analytics;

namespace Zephra.Social;

public sealed class OpenChatCommand(IEventBus eventBus, IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf && !Target.RelationshipState.IsBlocked();

    public override void Execute()
    {
        var usage = AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent("conversation", "other_profile", null, "full_screen", willChangeScene: false);
        eventBus.Publish(new AnalyticsEvent(AnalyticsEventType.START_TRACKING_FEATURE_USAGE, usage));
        eventBus.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE_ID, Target.Id));
    }
}

namespace Zephra.Analytics;

public sealed class AnalyticsEventHandler : IEventHandler<AnalyticsEvent>
{
    public void Execute(AnalyticsEvent e)
    {
        var controller = Controllers.Get<AnalyticsController>();
        switch (e.Type)
        {
            case AnalyticsEventType.SEND:
                controller.SendEvent(e.Payload!.EventToSend!);
                break;
            case AnalyticsEventType.START_TRACKING_FEATURE_USAGE:
                controller.StartEventTracking(e.Payload!.FeatureUsageStarted!);
                break;
            case AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE:
                controller.FinishEventTracking(e.Payload!.FeatureUsageEnded!);
                break;
            case AnalyticsEventType.SEND_SESSION_START:
                controller.SendEvent(new SessionStartClientEvent());
                break;
            case AnalyticsEventType.SEND_SESSION_LOGOUT:
                controller.SendEvent(new SessionEndEvent(SessionEndType.LOGOUT));
                break;
            case AnalyticsEventType.SEND_SESSION_QUIT:
                controller.SendEvent(new SessionEndEvent(SessionEndType.APPLICATION_QUIT));
                break;
        }
    }
}

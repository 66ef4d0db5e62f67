/*
 * Publishes the calendar's analytics over the given bus, always under the entity "login_calendar".
 * Callers supply only the action and optional details, such as "claimed" with a reward and a day.
 */
using Zephra.Analytics;

namespace Zephra.Rewards;

public static class LoginCalendarAnalytics
{
    public static void Send(IEventBus eventBus, string action, string? entitySub1 = null, string? entitySub2 = null, QuillfenBaseContext? context = null) =>
        eventBus.Publish(new AnalyticsEvent(
            AnalyticsEventType.SEND, AnalyticsPayload.ConfigureEntityActionEvent("login_calendar", action, entitySub1, entitySub2, context: context)));
}

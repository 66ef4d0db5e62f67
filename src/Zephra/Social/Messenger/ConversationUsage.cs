using System.Globalization;
using Zephra.Analytics;

namespace Zephra.Social;

/// <summary>Measures for analytics how long the messenger is in use. Several places can open it, even if it is open already.</summary>
public static class ConversationUsage
{
    private static bool IsTracked => Controllers.Get<AnalyticsController>().IsTracking(QuillfenFeatureConstants.CONVERSATION);

    /// <param name="sender">The place from which the player opens the messenger.</param>
    /// <param name="profile">The other player, if the analytics event should name him.</param>
    public static void Begin(string sender, Profile? profile = null)
    {
        if (IsTracked)
            return;

        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.START_TRACKING_FEATURE_USAGE, AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(
            QuillfenFeatureConstants.CONVERSATION, sender, null, QuillfenFeatureTypeConstants.FULLSCREEN,
            willChangeScene: false, profile?.Id, profile?.Level.ToString(CultureInfo.InvariantCulture))));
    }

    /// <summary>Does nothing if no measurement is running, because not every place that opens the messenger starts one.</summary>
    public static void End()
    {
        if (IsTracked)
        {
            EventBus.Instance.Publish(new AnalyticsEvent(
                AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(QuillfenFeatureConstants.CONVERSATION)));
        }
    }
}

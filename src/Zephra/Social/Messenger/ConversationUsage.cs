using System.Globalization;
using Zephra.Analytics;

namespace Zephra.Social;

/// <summary>Measures for how long the messenger is in use. Many ways lead to it, also while it is open.</summary>
public static class ConversationUsage
{
    private static bool IsTracked => Controllers.Get<AnalyticsController>().IsTracking(QuillfenFeatureConstants.CONVERSATION);

    /// <param name="sender">From where the player comes.</param>
    /// <param name="profile">The other player, where the use is reported with him.</param>
    public static void Begin(string sender, Profile? profile = null)
    {
        if (IsTracked)
            return;

        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.START_TRACKING_FEATURE_USAGE, AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(
            QuillfenFeatureConstants.CONVERSATION, sender, null, QuillfenFeatureTypeConstants.FULLSCREEN,
            willChangeScene: false, profile?.Id, profile?.Level.ToString(CultureInfo.InvariantCulture))));
    }

    /// <summary>Not every way in begins to count the time.</summary>
    public static void End()
    {
        if (IsTracked)
        {
            EventBus.Instance.Publish(new AnalyticsEvent(
                AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(QuillfenFeatureConstants.CONVERSATION)));
        }
    }
}

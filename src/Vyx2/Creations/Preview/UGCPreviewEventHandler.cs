/*
 * Turns the opening and closing of a preview into a pair of analytics events on the shared bus,
 * the first to start a usage measurement and the second to finish and send it.
 */
using Vyx2.Analytics;
using Zephra.Analytics;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Measures for analytics how long players look at creations.</summary>
public sealed class UGCPreviewEventHandler : IEventHandler<UGCPreviewEvent>
{
    /// <summary>
    /// Yields the text "studio", so renaming the enum member changes what analytics receives. Start
    /// and finish both pass it.
    /// </summary>
    private const string Studio = nameof(QuillfenFeatureName.studio);

    public void Execute(UGCPreviewEvent e)
    {
        // An event of another type publishes nothing.
        switch (e.Type)
        {
            case UGCPreviewEvent.EventType.Opened:
                HandlePreviewOpened(e);
                break;
            case UGCPreviewEvent.EventType.Closed:
                HandlePreviewClosed(e);
                break;
        }
    }

    private static void HandlePreviewOpened(UGCPreviewEvent e) => EventBus.Instance.Publish(new AnalyticsEvent(
        AnalyticsEventType.START_TRACKING_FEATURE_USAGE,
        AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(
            Studio, e.UGCType, "view", QuillfenFeatureTypeConstants.FULLSCREEN, willChangeScene: true)));

    /// <summary>
    /// Reads nothing from e: the kind of creation is given only at the start.
    /// </summary>
    private static void HandlePreviewClosed(UGCPreviewEvent e) => EventBus.Instance.Publish(new AnalyticsEvent(
        AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(Studio)));
}

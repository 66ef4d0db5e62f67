namespace Zephra.Analytics;

/// <summary>Something for analytics, from a feature that does not know the tracker.</summary>
/// <param name="payload">Not needed for the types that speak of the session.</param>
public sealed class AnalyticsEvent(AnalyticsEventType type, AnalyticsPayload? payload = null) : EventBase
{
    public AnalyticsEventType Type { get; } = type;

    public AnalyticsPayload? Payload { get; } = payload;
}

namespace Zephra.Analytics;

/// <summary>Asks to send something to analytics. Features use this event instead of the tracker itself.</summary>
/// <param name="payload">Null for the types that are about the session.</param>
public sealed class AnalyticsEvent(AnalyticsEventType type, AnalyticsPayload? payload = null) : EventBase
{
    public AnalyticsEventType Type { get; } = type;

    public AnalyticsPayload? Payload { get; } = payload;
}

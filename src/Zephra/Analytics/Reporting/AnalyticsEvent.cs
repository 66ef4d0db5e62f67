namespace Zephra.Analytics;

public enum AnalyticsEventType
{
    SEND = 0,
    START_TRACKING_FEATURE_USAGE = 1,
    FINISH_TRACKING_AND_SEND_FEATURE_USAGE = 2,
    SEND_SESSION_START = 3,
    SEND_SESSION_LOGOUT = 4,
    SEND_SESSION_QUIT = 5,
}

/// <summary>Something for analytics, from a feature that does not know the tracker.</summary>
/// <param name="payload">Not needed for the types that speak of the session.</param>
public sealed class AnalyticsEvent(AnalyticsEventType type, AnalyticsPayload? payload = null) : EventBase
{
    public AnalyticsEventType Type { get; } = type;

    public AnalyticsPayload? Payload { get; } = payload;
}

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

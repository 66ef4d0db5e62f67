/*
 * Holds lower-case feature names, which FeatureUsageStartedData keeps unchanged.
 */
namespace Zephra.Analytics;

/// <summary>The names of the framework's own features.</summary>
public static class QuillfenFeatureConstants
{
    public const string CONVERSATION = "conversation";
    public const string FRIENDS_BROWSER = "friends_browser";
    public const string VIP_SCREEN = "vip_screen";
    public const string LOGIN_CALENDAR = "login_calendar";
    /// <summary>
    /// Has exactly 20 characters, the most that FeatureUsageStartedData allows.
    /// </summary>
    public const string TERMS_AND_CONDITIONS = "terms_and_conditions";
}

using Zephra.Assets;

namespace Zephra.Core;

public static partial class Extensions
{
    /// <summary>Says in the player's language how long ago a date was, in the largest unit that fits. A date without a zone is local.</summary>
    public static string ToDaysAgoString(this DateTime sinceDate)
    {
        var span = CurrentServerTime.UtcNow - sinceDate.ToUniversalTime();
        var (count, unit) = span switch
        {
            { Days: > 365 } => (span.Days / 365, "YEAR"),
            { Days: > 30 } => (span.Days / 30, "MONTH"),
            { Days: > 0 } => (span.Days, "DAY"),
            { Hours: > 0 } => (span.Hours, "HOUR"),
            { Minutes: > 0 } => (span.Minutes, "MINUTE"),
            _ => (Math.Max(1, span.Seconds), "SECOND"),
        };
        var key = $"TIME_RELATIVE_SINCE_{(count == 1 ? "SINGULAR" : "PLURAL")}_{unit}";
        return ServiceLocator.GetInstance<ILocalizationManager>().Translate(key, [count]);
    }
}

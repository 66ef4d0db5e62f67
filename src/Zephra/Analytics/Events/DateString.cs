using System.Globalization;

namespace Zephra.Analytics;

public static class DateString
{
    /// <summary>The date as analytics reads it. Nothing is converted: the caller gives universal time.</summary>
    public static string ConvertDateTimeToDateString(DateTime date) =>
        date.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);
}

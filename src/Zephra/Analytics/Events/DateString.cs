using System.Globalization;

namespace Zephra.Analytics;

public static class DateString
{
    /// <summary>Formats a date for analytics. The date has to be in UTC, because nothing is converted.</summary>
    public static string ConvertDateTimeToDateString(DateTime date) =>
        date.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);
}

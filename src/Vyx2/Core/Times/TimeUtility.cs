using System.Globalization;

namespace Vyx2.Core;

public static class TimeUtility
{
    /// <summary>Returns the number of calendar days from the first date to the second, independent of the time of day.</summary>
    public static int CalendarDaysDifference(DateTime date1, DateTime date2) => (date2.Date - date1.Date).Days;

    /// <summary>Waits in real time. If the time is zero or less, it returns at once, even if the token is cancelled.</summary>
    public static Task WaitAsync(float seconds, CancellationToken token) => Wait.WaitFor(seconds, token);

    /// <summary>Reads a date in UTC from the backend. It must have exactly the given format.</summary>
    public static bool TryParseUtc(string? dateTimeString, TimeUtilityDateTimeFormat format, out DateTime dateTime)
    {
        dateTime = default;
        return FormatOf(format) is { } text && DateTime.TryParseExact(
            dateTimeString, text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out dateTime);
    }

    private static string? FormatOf(TimeUtilityDateTimeFormat format) => format switch
    {
        TimeUtilityDateTimeFormat.YearMonthDate => "yyyy/MM/dd",
        TimeUtilityDateTimeFormat.YearMonthDateHoursMinutes => "yyyy/MM/dd HH:mm",
        _ => null,
    };
}

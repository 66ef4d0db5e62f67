using System.Globalization;

namespace Vyx2.Core;

public static class TimeUtility
{
    /// <summary>Days of the calendar from the first date to the second, whatever the times of day are.</summary>
    public static int CalendarDaysDifference(DateTime date1, DateTime date2) => (date2.Date - date1.Date).Days;

    /// <summary>Waits in real time. Where there is nothing to wait for, a cancelled token does not matter.</summary>
    public static Task WaitAsync(float seconds, CancellationToken token) => Wait.WaitFor(seconds, token);

    /// <summary>Reads a date of the backend, which is in UTC. It must have exactly the given form.</summary>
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

/*
 * Selects the exact pattern, with or without 24-hour time, for TimeUtility.TryParseUtc.
 */
namespace Vyx2.Core;

public enum TimeUtilityDateTimeFormat
{
    YearMonthDate = 0,
    YearMonthDateHoursMinutes = 1,
}

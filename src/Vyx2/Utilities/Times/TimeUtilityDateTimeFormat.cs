/*
 * Selects whether a date stands alone or with hours and minutes.
 */
namespace Vyx2.Utilities;

public enum TimeUtilityDateTimeFormat
{
    YearMonthDate = 0,
    YearMonthDateHoursMinutes = 1,
}

using System.Globalization;
using Zephra.Assets;

namespace Zephra.Core;

/// <summary>Formats dates and times for the player. Names of months and weekdays are in the language of the texts around them.</summary>
public static class DateFormat
{
    private static ILocalizationManager Localization => ServiceLocator.GetInstance<ILocalizationManager>();

    /// <summary>The culture for numbers and short dates.</summary>
    public static CultureInfo GetCultureInfo() => Localization.FormattingCulture;

    public static string LocalizeDayOfWeek(DateTime date) => Format(date, "dddd");

    /// <summary>The name of the month as it is written alone; some languages use another form beside a day.</summary>
    public static string LocalizeMonthOfYear(int month) => LocalizeMonthOfYear(new DateTime(1989, month, 25));

    public static string LocalizeMonthOfYear(DateTime date) => Format(date, "MMMM");

    public static string LocalizeYearMonthPattern(DateTime date) => Format(date, "Y");

    public static string LocalizeMonthDayPattern(DateTime date) => Format(date, "M");

    /// <summary>Formats a date as the time if it is today, as the weekday if it is one of the six days before, else as the date. Without a time zone, it is UTC.</summary>
    public static string GetFormattedTimeDiffString(DateTime date)
    {
        date = date.ToLocalTime();
        var days = (CurrentServerTime.LocalNow.Date - date.Date).Days;
        if (days == 0)
            return date.ToString("t", GetCultureInfo()).ToLower(GetCultureInfo());
        if (days < 7)
            return LocalizeDayOfWeek(date);

        // Americans write the month first, and then a comma before the year.
        var culture = Localization.WordsCulture;
        var dayAndMonth = culture.DateTimeFormat.MonthDayPattern;
        var year = days < 365 ? "" : dayAndMonth.EndsWith('d') ? ", yyyy" : " yyyy";
        return date.ToString(dayAndMonth + year, culture);
    }

    /// <summary>Formats how long ago a date was. A date without a time zone counts as local time.</summary>
    public static string GetLocalizedReadableTimeSpan(DateTime writeDateTime) =>
        GetLocalizedReadableTimeSpan(writeDateTime.ToUniversalTime(), CurrentServerTime.UtcNow);

    public static string GetLocalizedReadableTimeSpan(DateTime writeDateTime, DateTime readDateTime)
    {
        var years = readDateTime.Year - writeDateTime.Year;
        if (years > 1 || (years == 1 && readDateTime.Month >= writeDateTime.Month))
            return LocalizeYearMonthPattern(writeDateTime);

        var span = readDateTime - writeDateTime;
        var months = span.Days > 30 ? years * 12 + readDateTime.Month - writeDateTime.Month : 0;
        if (writeDateTime.AddMonths(months) > readDateTime)
            months--;
        return (months, span.Days, span.Hours, span.Minutes) switch
        {
            ( > 1, _, _, _) => Ago("ZEP_DATETIME_{0}_MONTHS_AGO", months),
            (1, _, _, _) => Localization.Translate("ZEP_DATETIME_ONE_MONTH"),
            (_, > 1, _, _) => Ago("ZEP_DATETIME_{0}_DAYS_AGO", span.Days),
            (_, 1, _, _) => Localization.Translate("ZEP_DATETIME_ONE_DAY"),
            (_, _, > 1, _) => Ago("ZEP_DATETIME_{0}_HOURS_AGO", span.Hours),
            (_, _, 1, _) => Localization.Translate("ZEP_DATETIME_ONE_HOUR"),
            (_, _, _, > 1) => Ago("ZEP_DATETIME_{0}_MINUTES_AGO", span.Minutes),
            (_, _, _, 1) => Localization.Translate("ZEP_DATETIME_ONE_MINUTE"),
            _ => Localization.Translate("ZEP_DATETIME_JUST_NOW"),
        };
    }

    /// <summary>
    /// Says when the town's next day begins. That is "tomorrow", but where it begins during the player's day or evening, as in America, he also reads the
    /// hour.
    /// </summary>
    public static string WhenNextDayBegins() => WhenNextDayBegins(Today.Date.AddDays(1).ToLocalTime(), CurrentServerTime.LocalNow);

    /// <inheritdoc cref="WhenNextDayBegins()"/>
    public static string WhenNextDayBegins(DateTime start, DateTime now)
    {
        if (IsAtNight(start))
            return Localization.Translate("ZEP_TOMORROW");
        return Localization.Translate(start.Date == now.Date ? "ZEP_TODAY_AT{0}" : "ZEP_TOMORROW_AT{0}", [HourOf(start)]);
    }

    /// <summary>
    /// Says at which hour each day of the town begins, where the player may be awake then: two of his evenings can be one such day. Otherwise gives nothing.
    /// </summary>
    public static string WhenDaysBegin() => WhenDaysBegin(Today.Date.AddDays(1).ToLocalTime());

    /// <inheritdoc cref="WhenDaysBegin()"/>
    public static string WhenDaysBegin(DateTime start) => IsAtNight(start) ? "" : Localization.Translate("ZEP_NEW_DAY_AT{0}", [HourOf(start)]);

    /// <summary>Formats a duration as in "01:30:00". A day or more counts in hours.</summary>
    public static string FormatDuration(TimeSpan duration) => $"{(int)duration.TotalHours:D2}:{duration.Minutes:D2}:{duration.Seconds:D2}";

    /// <summary>A date without a time zone counts as local time.</summary>
    public static double ConvertToUnixTimestampMilliseconds(DateTime date) =>
        Math.Floor((date.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds);

    private static bool IsAtNight(DateTime time) => time.Hour is < 6 or >= 22;

    private static string HourOf(DateTime time) =>
        time.ToString(time.Minute == 0 ? "h tt" : "h:mm tt", CultureInfo.InvariantCulture).ToLowerInvariant();

    private static string Format(DateTime date, string format) => StringFormat.UppercaseFirst(date.ToString(format, Localization.WordsCulture));

    private static string Ago(string key, int count) =>
        Localization.Translate(key).Replace("{0}", count.ToString(CultureInfo.InvariantCulture));
}

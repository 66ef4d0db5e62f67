/*
 * Checks how numbers, durations, dates, formulas and creation records become text or are read from
 * it. PlainTexts hands back a key that has no wording, so an expected "ZEP_" text shows which
 * wording was picked. It also holds two cultures, one for numbers and one for words, which tests
 * set before they call the formatter. Dates are either given in the row or counted back from the
 * Runtime's clock.
 */
using System.Globalization;
using System.Numerics;
using Zephra.Creations;
using Zephra.Rewards;

namespace Zephra.Tests;

public sealed class FormattingTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly PlainTexts texts = PlainTexts.Install();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Thousands are cut, not rounded: 1234567 gives 1,234k, where rounding would give 1,235k. 9999
    /// is still written in full.
    /// </summary>
    [Theory]
    [InlineData(9999, "9,999", "9.999")]
    [InlineData(12345, "12k", "12k")]
    [InlineData(1234567, "1,234k", "1.234k")]
    public void Large_numbers_are_shortened(int number, string english, string german)
    {
        Assert.Equal(english, FormattingUtility.FormatLargeIntToPrettyString(number));
        // The culture changes between two calls, so it has to be read on each call and not kept.
        texts.FormattingCulture = CultureInfo.GetCultureInfo("de-DE");
        Assert.Equal(german, FormattingUtility.FormatLargeIntToPrettyString(number));
    }

    /// <summary>
    /// 59.9996 carries over into a full minute instead of showing 0:59 or 0:60. Hours are dropped:
    /// 3725 seconds are 1 h 2 min 5 s and show as 2:05.
    /// </summary>
    [Theory]
    [InlineData(5, "0:05")]
    [InlineData(65, "1:05")]
    [InlineData(59.9996, "1:00")]
    [InlineData(3725, "2:05")]
    public void Durations_show_minutes_and_seconds(double seconds, string text) =>
        Assert.Equal(text, FormattingUtility.FormatSecondsToMinutesAndSeconds(seconds));

    /// <summary>
    /// The step from days to months lies above 30 days. January 30 to March 2, 2023 is 31 days and
    /// so one month, though the month numbers differ by two, and December to January is one month
    /// despite the new year. After 357 days the month and year are named instead. A reader whose
    /// time is before the writing sees "just now".
    /// </summary>
    [Theory]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 12:00:30", "ZEP_DATETIME_JUST_NOW")]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 12:01:30", "ZEP_DATETIME_ONE_MINUTE")]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 12:05:00", "ZEP_DATETIME_5_MINUTES_AGO")]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 13:05:00", "ZEP_DATETIME_ONE_HOUR")]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 15:00:00", "ZEP_DATETIME_3_HOURS_AGO")]
    [InlineData("2024-05-10 12:00:00", "2024-05-11 15:00:00", "ZEP_DATETIME_ONE_DAY")]
    [InlineData("2024-05-10 12:00:00", "2024-06-09 12:00:00", "ZEP_DATETIME_30_DAYS_AGO")]
    [InlineData("2024-05-10 12:00:00", "2024-06-19 12:00:00", "ZEP_DATETIME_ONE_MONTH")]
    [InlineData("2024-05-10 12:00:00", "2024-08-19 12:00:00", "ZEP_DATETIME_3_MONTHS_AGO")]
    [InlineData("2023-01-30 12:00:00", "2023-03-02 12:00:00", "ZEP_DATETIME_ONE_MONTH")]
    [InlineData("2023-12-10 12:00:00", "2024-01-14 12:00:00", "ZEP_DATETIME_ONE_MONTH")]
    [InlineData("2023-05-10 12:00:00", "2024-05-01 12:00:00", "May 2023")]
    [InlineData("2022-03-10 12:00:00", "2024-01-01 12:00:00", "March 2022")]
    [InlineData("2024-05-10 12:00:00", "2024-05-10 11:00:00", "ZEP_DATETIME_JUST_NOW")]
    public void Times_are_told_as_seen_from_another(string written, string read, string text) =>
        Assert.Equal(text, DateFormat.GetLocalizedReadableTimeSpan(Date(written), Date(read)));

    /// <summary>
    /// Weekday names end before the seventh day, when the name would be the same as today's; the
    /// year is added only for dates further back.
    /// </summary>
    [Theory]
    [InlineData(0, "11:50 am")]
    [InlineData(3, "Saturday")]
    [InlineData(7, "December 25")]
    [InlineData(20, "December 12")]
    [InlineData(400, "November 27, 2028")]
    public void The_further_back_the_less_exact(int daysAgo, string text)
    {
        // The test's clock begins at noon, UTC, on the first of January 2030, a Tuesday.
        var date = runtime.Clock.UtcNow.ToLocalTime().Date.AddHours(11).AddMinutes(50).AddDays(-daysAgo);

        // Some versions of the culture data put a narrow no-break space before "am", so it is made
        // a plain space before comparing.
        Assert.Equal(text, DateFormat.GetFormattedTimeDiffString(DateTime.SpecifyKind(date, DateTimeKind.Local)).Replace('\u202f', ' '));
    }

    /// <summary>
    /// German and Danish put a dot after the day, British English doesn't. The month keeps the case
    /// its language gives it, so Danish "november" stays small inside a date.
    /// </summary>
    [Theory]
    [InlineData("de-DE", 20, "12. Dezember")]
    [InlineData("da-DK", 400, "27. november 2028")]
    [InlineData("en-GB", 20, "12 December")]
    [InlineData("en-GB", 400, "27 November 2028")]
    public void A_day_of_the_month_is_written_as_in_the_language_of_the_texts(string culture, int daysAgo, string text)
    {
        texts.WordsCulture = CultureInfo.GetCultureInfo(culture);

        Assert.Equal(text, DateFormat.GetFormattedTimeDiffString(runtime.Clock.UtcNow.AddDays(-daysAgo)));
    }

    [Fact]
    public void Names_of_days_and_months_begin_with_a_capital_in_every_language()
    {
        texts.WordsCulture = CultureInfo.GetCultureInfo("da-DK");

        // Danish writes "fredag" and "maj" small, so the capital is added here, where the name
        // stands alone. It also works for letters outside ASCII, and null gives an empty text.
        Assert.Equal(("Fredag", "Maj", "Æble", ""), (DateFormat.LocalizeDayOfWeek(Date("2024-05-10")), DateFormat.LocalizeMonthOfYear(5), StringFormat.UppercaseFirst("æble"), StringFormat.UppercaseFirst(null)));
    }

    /// <summary>
    /// A start at one in the night is just "tomorrow", while one in the evening is told with its
    /// hour. Minutes appear only when they aren't zero, and the hour follows the bare key directly.
    /// </summary>
    [Theory]
    [InlineData("2027-01-05 01:00", "2027-01-04 16:00", "ZEP_TOMORROW")]
    [InlineData("2027-01-04 19:00", "2027-01-04 16:00", "ZEP_TODAY_AT7 pm")]
    [InlineData("2027-01-05 19:00", "2027-01-04 20:00", "ZEP_TOMORROW_AT7 pm")]
    [InlineData("2027-01-04 20:30", "2027-01-04 16:00", "ZEP_TODAY_AT8:30 pm")]
    public void Where_the_town_has_midnight_during_the_players_day_he_reads_the_hour(string start, string now, string text) =>
        Assert.Equal(text, DateFormat.WhenNextDayBegins(Date(start), Date(now)));

    /// <summary>
    /// A day that begins at night needs no notice, which is told by an empty text and not by null.
    /// </summary>
    [Theory]
    [InlineData("2027-01-05 01:00", "")]
    [InlineData("2027-01-04 19:00", "ZEP_NEW_DAY_AT7 pm")]
    public void Who_plays_in_two_days_of_the_town_on_one_evening_is_told_of_it(string start, string text) =>
        Assert.Equal(text, DateFormat.WhenDaysBegin(Date(start)));

    /// <summary>
    /// ActiveProfileLevel is the sender's level and PassiveProfileLevel the receiver's. Division
    /// keeps fractions and halves go to the even number: 3 / 2 + 2 = 3.5 gives 4, while 1 * 10 +
    /// 2.5 = 12.5 gives 12. An empty formula is worth 0.
    /// </summary>
    [Theory]
    [InlineData("ActiveProfileLevel * 10 + 2.5", 1, 1, 12)]
    [InlineData("ActiveProfileLevel / 2 + PassiveProfileLevel", 3, 2, 4)]
    [InlineData("ceilingnearest(ActiveProfileLevel * 7, 5)", 2, 1, 15)]
    [InlineData("Max(ActiveProfileLevel, 4)", 2, 1, 4)]
    [InlineData("", 9, 9, 0)]
    public void Formulas_give_whole_numbers(string formula, int sender, int receiver, int experience) =>
        Assert.Equal(experience, FormulaUtility.GetXpFromFormula(formula, sender, receiver));

    /// <summary>
    /// Unlike an empty formula, a broken one throws, so a caller can't mistake it for zero
    /// experience.
    /// </summary>
    [Theory]
    [InlineData("1 +")]
    [InlineData("Unknown + 1")]
    public void A_formula_that_cannot_be_worked_out_fails(string formula) =>
        Assert.ThrowsAny<Exception>(() => FormulaUtility.GetXpFromFormula(formula, 1));

    [Fact]
    public void Vectors_are_read_from_texts_and_numbers()
    {
        // A number may come as text, and an unreadable part counts as 0 without failing the whole.
        Assert.True(FormattingUtility.TryParseVector3(JsonText.Read("""{ "x": "0.5", "y": 2, "z": "far" }"""), out var vector));
        Assert.Equal(new Vector3(0.5f, 2f, 0f), vector);
        // A missing part does fail it, and the result is then zero even though x and y could be
        // read.
        Assert.False(FormattingUtility.TryParseVector3(JsonText.Read("""{ "x": 1, "y": 2 }"""), out vector));
        Assert.Equal(Vector3.Zero, vector);
        // Capitals in a row stay together, and a space already there isn't doubled.
        Assert.Equal("My Vip Screen ABC", FormattingUtility.AddSpaceBeforeCapitalLetter("MyVipScreen ABC"));
    }

    [Fact]
    public void A_creation_keeps_its_dates_in_every_country()
    {
        var before = CultureInfo.CurrentCulture;
        // German dates put the day before the month, so a date written in one order and read in
        // the other would break on December 31.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            var made = new DateTime(2024, 12, 31, 10, 0, 0, DateTimeKind.Utc);
            var info = FormattingUtility.UgcItemToPGCDownloadingInfoBase(new UgcItem { AddedDate = made, Complexity = 0.5f, PrivacyStatus = PrivacyStatus.Friends });
            var item = FormattingUtility.PGCDownloadingInfoBaseToUgcItem(info);

            Assert.Equal(("Friends", 0.5m), (info.PrivacyStatus, info.Complexity));
            // The published date was never set and comes back as the default instead of failing.
            Assert.Equal((made, PrivacyStatus.Friends, default), (item.AddedDate, item.PrivacyStatus, item.PublishedDate));
        }
        finally
        {
            // Later tests on this thread would otherwise run with the German culture.
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// 48 lies midway between 32 and 64 and goes up; 40 is nearer to 32.
    /// </summary>
    [Theory]
    [InlineData(48, 64)]
    [InlineData(40, 32)]
    [InlineData(1024, 1024)]
    [InlineData(1, 1)]
    public void The_nearest_power_of_two_is_found(int number, int power) => Assert.Equal(power, VYXMath.ClosestPowerOfTwo(number));

    private static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}

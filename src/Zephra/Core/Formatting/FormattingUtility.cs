using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Zephra.Core;

/// <summary>Formats numbers for the player, and converts numbers, vectors and dates for files and services.</summary>
public static partial class FormattingUtility
{
    private const int FirstShortened = 10000;

    /// <summary>Formats a whole number with the separators of the player's country.</summary>
    public static string GetFormattedNumber(IFormattable value) => value.ToString("N0", DateFormat.GetCultureInfo());

    /// <summary>Shortens numbers from 10,000 on to thousands, such as "12k".</summary>
    public static string FormatLargeIntToPrettyString(int value) =>
        value < FirstShortened ? GetFormattedNumber(value) : GetFormattedNumber(value / 1000) + "k";

    /// <summary>Formats a time as "2:05". Whole hours are left out.</summary>
    public static string FormatSecondsToMinutesAndSeconds(double seconds)
    {
        var span = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
        return $"{span.Minutes}:{span.Seconds:00}";
    }

    public static string AddSpaceBeforeCapitalLetter(string value) => WordBoundary().Replace(value, "$1 $2");

    /// <summary>Converts a text to a number; 0 if it is not a number.</summary>
    public static float StringToFloat(string? value) =>
        float.TryParse(value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number) ? number : 0f;

    public static string FloatToString(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    public static Dictionary<string, string> Vector3ToDictionary(Vector3 vector) => new()
    {
        ["x"] = FloatToString(vector.X),
        ["y"] = FloatToString(vector.Y),
        ["z"] = FloatToString(vector.Z),
    };

    public static bool TryParseVector3(object? value, out Vector3 vector) =>
        TryParseVector3(value as Dictionary<string, object?>, out vector);

    public static bool TryParseVector3(Dictionary<string, object?>? map, out Vector3 vector)
    {
        vector = default;
        if (map is null || !map.TryGetValue("x", out var x) || !map.TryGetValue("y", out var y) || !map.TryGetValue("z", out var z))
            return false;

        vector = new Vector3(Read(x), Read(y), Read(z));
        return true;

        static float Read(object? value) => StringToFloat(Convert.ToString(value, CultureInfo.InvariantCulture));
    }

    /// <summary>Reads a date in the format of the present culture; the earliest date if the text is not a date.</summary>
    public static DateTime ConvertToDateTime(string? value) =>
        DateTime.TryParse(value, CultureInfo.CurrentCulture, out var date) ? date : default;

    /// <summary>Formats a date, which must be in UTC, as the services do.</summary>
    public static string ToText(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads a date in the format of the services; the earliest date if the text is not a date.</summary>
    public static DateTime ToDate(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date) ? date : default;

    [GeneratedRegex("([a-z])([A-Z])")]
    private static partial Regex WordBoundary();
}

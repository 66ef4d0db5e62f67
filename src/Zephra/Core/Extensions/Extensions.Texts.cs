using System.Globalization;
using System.Numerics;
using System.Text;
using Zephra.UI;

namespace Zephra.Core;

/// <summary>Small helper methods that are used throughout the code.</summary>
public static partial class Extensions
{
    private const string ResourcesFolder = "/Resources/";
    private static readonly string[] ByteSuffixes = ["B", "KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>Converts the words for yes and no that people write in layouts and settings.</summary>
    public static bool ToBoolean(this string? value)
    {
        if (string.IsNullOrEmpty(value))
            return false;

        return bool.TryParse(value, out var standard) ? standard : value.ToLowerInvariant() switch
        {
            "t" or "1" or "yes" => true,
            "f" or "0" or "no" => false,
            _ => throw new InvalidCastException("You can't cast " + value + " to a boolean!"),
        };
    }

    /// <summary>Reads a number. A percentage such as "50%" becomes a horizontal position on the main canvas; any other text is 0.</summary>
    public static float ToFloat(this string s) =>
        s.IndexOf('%') is > 0 and var end ? UIExtensions.PercentageToPosition(new Vector2(Number(s[..end]) / 100f, 0f)).X : Number(s);

    /// <summary>Reads two numbers that are separated by a comma.</summary>
    public static Vector2 ToVector(this string s)
    {
        if (s.Split(',') is [var x, var y])
            return new Vector2(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture));

        Report.Error("Couldn't convert layout string to vector, please use two comma seperated floats");
        return Vector2.Zero;
    }

    /// <summary>Finds all places where a text occurs, without overlaps.</summary>
    public static int[] AllIndexesOf(this string str, string value)
    {
        if (string.IsNullOrWhiteSpace(value))
            throw new ArgumentException("the string to find may not be empty", nameof(value));

        var indexes = new List<int>();
        for (var at = str.IndexOf(value, StringComparison.Ordinal); at >= 0; at = str.IndexOf(value, at + value.Length, StringComparison.Ordinal))
            indexes.Add(at);
        return [.. indexes];
    }

    public static string? GetClassNameFromNamespace(this string? type) => type?[(type.LastIndexOf('.') + 1)..];

    /// <summary>Converts the project path of a resource to the path by which it is loaded; null if the path is no resource's.</summary>
    public static string? ToResourcesPath(this string? value)
    {
        var folder = value?.LastIndexOf(ResourcesFolder, StringComparison.Ordinal) ?? -1;
        return folder < 0 ? null : Path.ChangeExtension(value![(folder + ResourcesFolder.Length)..], null);
    }

    /// <summary>Encodes the text as UTF-16, the low byte of each unit first.</summary>
    public static byte[] GetBytes(this string str) => Encoding.Unicode.GetBytes(str);

    /// <summary>The sum of the bytes of <see cref="GetBytes"/>.</summary>
    public static int GetIntValue(this string str) => str.GetBytes().Sum(value => value);

    /// <summary>A hash that is the same on every machine and in every run.</summary>
    public static int GetDeterministicHashCode(this string str)
    {
        unchecked
        {
            var (even, odd) = (5381, 5381);
            for (var i = 0; i < str.Length && str[i] != '\0'; i += 2)
            {
                even = (even * 33) ^ str[i];
                if (i + 1 == str.Length || str[i + 1] == '\0')
                    break;
                odd = (odd * 33) ^ str[i + 1];
            }

            return even + odd * 1566083941;
        }
    }

    /// <summary>Formats a size for people: 1536 becomes "1.5 KB".</summary>
    public static string BytesToString(this long byteCount)
    {
        var size = Math.Abs((decimal)byteCount);
        var unit = 0;
        for (; size >= 1024; size /= 1024)
            unit++;
        return (Math.Sign(byteCount) * Math.Round(size, 1)).ToString("0.#", CultureInfo.InvariantCulture) + " " + ByteSuffixes[unit];
    }

    /// <summary>Formats days as approximate years, months, weeks and days: 400 becomes "1 Year 1 Month 5 Days".</summary>
    public static string FormatDaysToApproximatePeriod(this int days)
    {
        var (years, inYear) = Math.DivRem(days, 365);
        var (months, inMonth) = Math.DivRem(inYear, 30);
        var (weeks, left) = Math.DivRem(inMonth, 7);
        var parts = new[] { (years, "Year"), (months, "Month"), (weeks, "Week"), (left, "Day") }
            .Where(part => part.Item1 > 0)
            .Select(part => $"{part.Item1} {part.Item2}{(part.Item1 == 1 ? "" : "s")}");
        return string.Join(' ', parts);
    }

    private static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0f;

    /// <summary>Encodes the text as UTF-8 with its length in front.</summary>
    public static byte[] StringToByteArray(this string text)
    {
        using var buffer = new ByteArray(Endianness.LittleEndian);
        buffer.WriteUTFBytes(text);
        return buffer.ToArray();
    }

    public static string? ByteArrayToString(this byte[] bytes)
    {
        using var buffer = new ByteArray(bytes, Endianness.LittleEndian);
        return buffer.ReadUTFBytes();
    }
}

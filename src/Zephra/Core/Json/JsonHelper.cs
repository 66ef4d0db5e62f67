using System.Globalization;
using System.Text;

namespace Zephra.Core;

/// <summary>Compares parsed JSON and finds entries in it.</summary>
public static class JsonHelper
{
    private const double Epsilon = 1e-10;
    private const string Indent = "    ";

    /// <summary>Finds the first object in a list that has an equal value under a key.</summary>
    public static Dictionary<string, object?>? FindInList(string key, object? value, List<object?> list) => list
        .OfType<Dictionary<string, object?>>()
        .FirstOrDefault(entry => entry.GetValueOrDefault(key) is { } present && Compare(present, value));

    /// <summary>Returns whether the source contains all that the target contains. The matching parts are removed from the target.</summary>
    /// <param name="skipKeys">Members that are not removed and do not count as a difference.</param>
    public static bool Compare(object? source, object? target, string[]? skipKeys = null)
    {
        if (source is null || target is null)
            return source is null && target is null;

        switch (target)
        {
            case Dictionary<string, object?> map:
                if (source is Dictionary<string, object?> sourceMap)
                    CompareAndFilter(sourceMap, map, skipKeys);
                return IsCovered(map, skipKeys);
            case List<object?> list:
                CompareAndFilter(source as List<object?> ?? [], list, skipKeys);
                return list.Count == 0;
            case string text:
                return (string)source == text;
            default:
                return AreSameValue(source, target);
        }
    }

    /// <summary>Removes from the target all that the source contains as well.</summary>
    public static Dictionary<string, object?> CompareAndFilter(
        Dictionary<string, object?> source, Dictionary<string, object?> target, string[]? skipKeys = null)
    {
        foreach (var (key, value) in target.ToArray())
        {
            if (skipKeys?.Contains(key) != true && source.GetValueOrDefault(key) is { } present && Compare(present, value, skipKeys))
                target.Remove(key);
        }

        return target;
    }

    /// <summary>Compares each object of the target with the source's object of the same identity, and removes it if that one contains it.</summary>
    public static List<object?> CompareAndFilter(List<object?> source, List<object?> target, string[]? skipKeys = null)
    {
        for (var i = target.Count - 1; i >= 0; i--)
        {
            if (target[i] is not Dictionary<string, object?> { Count: > 0 } entry)
                continue;

            var key = IdentityKey(entry);
            if (FindInList(key, entry[key], source) is not { } counterpart)
                continue;

            CompareAndFilter(counterpart, entry, skipKeys);
            if (IsCovered(entry, skipKeys))
                target.RemoveAt(i);
        }

        return target;
    }

    /// <summary>Formats JSON with each member on a line of its own.</summary>
    public static string FormatJson(string str)
    {
        var text = new StringBuilder(str.Length * 2);
        var depth = 0;
        var isInText = false;
        var isEscaped = false;
        foreach (var character in str)
        {
            if (isInText)
            {
                text.Append(character);
                isInText = character != '"' || isEscaped;
                isEscaped = character == '\\' && !isEscaped;
                continue;
            }

            switch (character)
            {
                case '{' or '[':
                    text.Append(character);
                    BreakLine(++depth);
                    break;
                case '}' or ']':
                    BreakLine(--depth);
                    text.Append(character);
                    break;
                case ',':
                    text.Append(character);
                    BreakLine(depth);
                    break;
                case ':':
                    text.Append(": ");
                    break;
                default:
                    text.Append(character);
                    isInText = character == '"';
                    break;
            }
        }

        return text.ToString();

        void BreakLine(int indents)
        {
            text.AppendLine();
            for (var i = 0; i < indents; i++)
                text.Append(Indent);
        }
    }

    /// <summary>Reads a text that consists of a JSON array; null if the text is empty.</summary>
    public static T[]? ParseJsonArray<T>(string? json) =>
        string.IsNullOrEmpty(json) ? null : FieldJson.Read<ArrayWrapper<T>>("{\"Array\":" + json + "}").Array;

    /// <summary>The key of the member that identifies an object within a list.</summary>
    internal static string IdentityKey(Dictionary<string, object?> entry) =>
        entry.ContainsKey("instance-id") ? "instance-id" : entry.ContainsKey("id") ? "id" : entry.Keys.First();

    private static bool IsCovered(Dictionary<string, object?> left, string[]? skipKeys) =>
        left.Count == 0 || (left.Count == 1 && skipKeys?.Contains(left.Keys.First()) == true);

    /// <summary>Compares numbers and flags whatever their types are: 1 and 1.0 are equal.</summary>
    private static bool AreSameValue(object source, object target)
    {
        var (a, b) = (ToText(source), ToText(target));
        if (int.TryParse(a, NumberStyles.Integer, CultureInfo.InvariantCulture, out var wholeA) &&
            int.TryParse(b, NumberStyles.Integer, CultureInfo.InvariantCulture, out var wholeB))
        {
            return wholeA == wholeB;
        }

        if (double.TryParse(a, CultureInfo.InvariantCulture, out var numberA) && double.TryParse(b, CultureInfo.InvariantCulture, out var numberB))
            return Math.Abs(numberA - numberB) < Epsilon;
        return bool.TryParse(a, out var flagA) && bool.TryParse(b, out var flagB) && flagA == flagB;
    }

    private static string? ToText(object value) => Convert.ToString(value, CultureInfo.InvariantCulture);

    private sealed class ArrayWrapper<T>
    {
        public T[]? Array { get; set; }
    }
}

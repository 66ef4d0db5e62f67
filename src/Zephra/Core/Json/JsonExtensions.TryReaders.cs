using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Engine.Text;
using Engine.UI;

namespace Zephra.Core;

/// <summary>
/// The readers in this file return whether there was a usable value. They report nothing. If a value is damaged rather than
/// missing, most of them throw, for example a <see cref="DamagedValueException"/>: only the caller knows what the damage affects.
/// </summary>
public static partial class JsonExtensions
{
    private const DateTimeStyles KeepUnlessZoned = DateTimeStyles.AdjustToUniversal;

    public static bool TryGetDict(this Dictionary<string, object?>? map, string key, [NotNullWhen(true)] out Dictionary<string, object?>? dict) =>
        (dict = map.GetObject(key) as Dictionary<string, object?>) is not null;

    /// <summary>If the member is null, returns true and a null list.</summary>
    public static bool TryGetList(this Dictionary<string, object?>? map, string key, out List<object?>? list)
    {
        object? value = null;
        var isPresent = map is not null && map.TryGetValue(key, out value);
        list = (List<object?>?)value;
        return isPresent;
    }

    public static bool TryGetFloatList(this Dictionary<string, object?>? map, string key, [NotNullWhen(true)] out List<float>? list)
    {
        map.TryGetList(key, out var elements);
        list = elements?.ConvertAll(JsonConversions.ToFloat);
        return list is not null;
    }

    /// <summary>Elements that are not objects become null and keep their places.</summary>
    public static bool TryGetDictList(
        this Dictionary<string, object?>? map, string key, [NotNullWhen(true)] out List<Dictionary<string, object?>?>? list)
    {
        map.TryGetList(key, out var elements);
        list = elements?.ConvertAll(static element => element as Dictionary<string, object?>);
        return list is not null;
    }

    public static bool TryGetStringArray(this Dictionary<string, object?>? map, string key, [NotNullWhen(true)] out string?[]? texts)
    {
        texts = map.GetObject(key) is List<object?> list
            ? [.. list.Select(element => element is null ? null : JsonConversions.ToText(element))]
            : null;
        return texts is not null;
    }

    public static bool TryGetString(this Dictionary<string, object?>? map, string key, out string? text) =>
        map.TryGetString(key, out text, "");

    /// <summary>If the member is null, returns true and a null text.</summary>
    public static bool TryGetString(this Dictionary<string, object?>? map, string key, out string? text, string? defaultValue)
    {
        text = defaultValue;
        if (map is null || !map.TryGetValue(key, out var value))
            return false;

        text = value is null ? null : JsonConversions.ToText(value);
        return true;
    }

    public static bool TryGetBool(this Dictionary<string, object?>? map, string key, out bool result, bool defaultValue = false)
    {
        object? value = null;
        var isPresent = map is not null && map.TryGetValue(key, out value);
        result = isPresent ? Read(key, value, JsonConversions.ToBool) : defaultValue;
        return isPresent;
    }

    /// <summary>If the member exists but is not a whole number, the result is 0, not the default.</summary>
    public static bool TryGetInt(this Dictionary<string, object?>? map, string key, out int result, int defaultValue = 0)
    {
        result = defaultValue;
        return map.GetObject(key) is { } value && int.TryParse(JsonConversions.ToText(value), NumberStyles.Integer, CultureInfo.CurrentCulture, out result);
    }

    /// <summary>If the member exists but is not a whole number, the result is 0, not the default.</summary>
    public static bool TryGetLong(this Dictionary<string, object?>? map, string key, out long result, long defaultValue = 0)
    {
        result = defaultValue;
        return map.GetObject(key) is { } value && long.TryParse(JsonConversions.ToText(value), NumberStyles.Integer, CultureInfo.CurrentCulture, out result);
    }

    public static bool TryGetFloat(this Dictionary<string, object?>? map, string key, out float result, float defaultValue = 0f)
    {
        var value = map.GetObject(key);
        result = value is null ? defaultValue : Read(key, value, JsonConversions.ToFloat);
        return value is not null;
    }

    /// <summary>A time with a time zone is converted to UTC; one without is kept as it is.</summary>
    public static bool TryGetUTCDateTime(this Dictionary<string, object?>? map, string key, out DateTime result)
    {
        result = default;
        return map.GetObject(key) is { } value &&
            DateTime.TryParse(JsonConversions.ToText(value), CultureInfo.InvariantCulture, KeepUnlessZoned, out result);
    }

    public static bool TryGetGuid(this Dictionary<string, object?>? map, string key, out Guid result)
    {
        var value = map.GetObject(key);
        result = value is null ? Guid.Empty : Guid.Parse(JsonConversions.ToText(value));
        return value is not null;
    }

    public static bool TryGetColor(this Dictionary<string, object?>? map, string key, out Color result, Color defaultColor = default)
    {
        if (map.GetObject(key) is string text && text.StartsWith('#') && Color.TryParse(text, out result))
            return true;

        result = defaultColor;
        return false;
    }

    /// <summary>Reads sixteen numbers: the channels of the top-left, top-right, bottom-left and bottom-right colours.</summary>
    public static bool TryGetColorGradient(this Dictionary<string, object?>? map, string key, out TextGradient result)
    {
        result = default;
        if (!map.TryGetList(key, out var numbers) || numbers is null)
            return false;

        result = new TextGradient(ColorAt(numbers, 0), ColorAt(numbers, 4), ColorAt(numbers, 8), ColorAt(numbers, 12));
        return true;
    }

    public static bool TryGetVector4(this Dictionary<string, object?>? map, string key, out Vector4 result, Vector4 defaultValue = default)
    {
        result = defaultValue;
        if (!map.TryGetDict(key, out var members))
            return false;

        result = new Vector4(members.GetFloat("x"), members.GetFloat("y"), members.GetFloat("z"), members.GetFloat("w"));
        return true;
    }

    /// <summary>Reads the sides by their names. Older files use the names of a rectangle's members instead.</summary>
    public static bool TryGetRectOffset(this Dictionary<string, object?>? map, string key, out Padding result, Padding defaultValue = default)
    {
        result = defaultValue;
        if (!map.TryGetDict(key, out var members))
            return false;

        result = new Padding(Side("left", "x"), Side("right", "y"), Side("top", "width"), Side("bottom", "height"));
        return true;

        int Side(string name, string olderName) =>
            members.TryGetInt(name, out var size) || members.TryGetInt(olderName, out size) ? size : 0;
    }

    private static T Read<T>(string key, object? value, Func<object?, T> convert)
    {
        try
        {
            return convert(value);
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            throw new DamagedValueException(key, value, e);
        }
    }
}

using System.Numerics;
using Zephra.Assets;

namespace Zephra.Core;

/// <summary>
/// Reads and writes the members of parsed JSON objects by type. The readers in this file return a default if a member is missing
/// or has another type, and most of them report this. A null map counts as one without members.
/// </summary>
public static partial class JsonExtensions
{
    public static bool GetBool(this Dictionary<string, object?>? map, string key, bool defaultValue = false) =>
        Convert(map, key, defaultValue, JsonConversions.ToBool, "bool");

    public static int GetInt(this Dictionary<string, object?>? map, string key, int defaultValue = 0) =>
        Convert(map, key, defaultValue, JsonConversions.ToInt, "int");

    public static long GetLong(this Dictionary<string, object?>? map, string key, long defaultValue = 0) =>
        Convert(map, key, defaultValue, JsonConversions.ToLong, "long");

    public static float GetFloat(this Dictionary<string, object?>? map, string key, float defaultValue = 0f) =>
        Convert(map, key, defaultValue, JsonConversions.ToFloat, "float");

    public static decimal GetDecimal(this Dictionary<string, object?>? map, string key, decimal defaultValue = 0m) =>
        Convert(map, key, defaultValue, JsonConversions.ToDecimal, "decimal");

    public static DateTime GetDateTime(this Dictionary<string, object?>? map, string key, DateTime defaultValue = default) =>
        Convert(map, key, defaultValue, JsonConversions.ToDateTime, "DateTime");

    /// <summary>Returns the default only if the member is missing. A value that is not a GUID gives the empty GUID.</summary>
    public static Guid GetGuid(this Dictionary<string, object?>? map, string key, Guid defaultValue = default) =>
        Convert(map, key, defaultValue, static value => Guid.TryParse(value as string, out var guid) ? guid : Guid.Empty, "GUID");

    public static DateTime? GetNullableDateTime(this Dictionary<string, object?>? map, string key, DateTime? defaultValue) =>
        Convert(map, key, defaultValue, static value => (DateTime?)value, "nullable datetime");

    public static decimal? GetNullableDecimal(this Dictionary<string, object?>? map, string key, decimal? defaultValue) =>
        Convert(map, key, defaultValue, static value => (decimal?)value, "nullable decimal");

    /// <summary>Only for maps built by code. Numbers of parsed JSON are doubles, for which this returns the default.</summary>
    public static float? GetNullableFloat(this Dictionary<string, object?>? map, string key, float? defaultValue) =>
        Convert(map, key, defaultValue, static value => (float?)value, "nullable float");

    public static Dictionary<string, object?>? GetDict(this Dictionary<string, object?>? map, string key) =>
        Convert(map, key, null, static value => (Dictionary<string, object?>?)value, "object dictionary");

    public static List<object?>? GetList(this Dictionary<string, object?>? map, string key) =>
        Convert(map, key, null, static value => (List<object?>?)value, "list");

    /// <summary>Finds a type by the name that a file gives; null if no type has that name.</summary>
    public static Type? GetTypeFromString(this Dictionary<string, object?>? map, string key)
    {
        var name = Convert(map, key, null, static value => (string?)value ?? throw new InvalidCastException("Null names no type."), "type");
        try
        {
            return name is null ? null : TypeCatalogue.Get(name, typeof(object));
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    public static T GetEnumFromString<T>(this Dictionary<string, object?>? map, string key, T defaultValue = default)
        where T : struct, Enum =>
        Convert(map, key, defaultValue, value => Enum.TryParse<T>((string?)value, out var member) ? member : defaultValue, "enum");

    /// <summary>Only for maps built by code. Parsed JSON contains lists instead of arrays.</summary>
    public static T[]? GetArray<T>(this Dictionary<string, object?>? map, string key) =>
        map.GetObject(key) is null ? null : Convert(map, key, null, static value => (T[]?)value, "array");

    /// <summary>The elements must already have the type; numbers are long or double.</summary>
    public static T[]? GetArrayFromGenericList<T>(this Dictionary<string, object?>? map, string key) =>
        map is null || !map.ContainsKey(key) ? null : Convert(map, key, null, static value => (T[]?)ToArray<T>(value), "array");

    public static string? GetString(this Dictionary<string, object?>? map, string key, string? defaultValue = null) =>
        map is not null && map.TryGetValue(key, out var value) ? value as string : defaultValue;

    public static object? GetObject(this Dictionary<string, object?>? map, string key) => map?.GetValueOrDefault(key);

    public static string?[] GetStringArray(this Dictionary<string, object?>? map, string key) =>
        map.TryGetStringArray(key, out var texts) ? texts : [];

    public static SpriteReference? GetCatalogSpriteReference(this Dictionary<string, object?>? map, string key) =>
        map.GetObject(key) as SpriteReference;

    public static List<T>? GetList<T>(this Dictionary<string, object?>? map, string key) =>
        map.GetObject(key) is List<object?> list ? JsonConversions.CastAll<T>(list) : null;

    /// <summary>Accepts only whole numbers of parsed JSON that belong to the enum; anything else gives the default.</summary>
    public static T GetEnumFromInt<T>(this Dictionary<string, object?>? map, string key, T defaultValue = default)
        where T : struct, Enum =>
        map.GetObject(key) is long number && Enum.ToObject(typeof(T), unchecked((int)number)) is T member && Enum.IsDefined(member)
            ? member
            : defaultValue;

    /// <summary>Reads a vector of whole numbers.</summary>
    public static Vector2 GetVector2(this Dictionary<string, object?>? map, string key)
    {
        switch (map.GetObject(key))
        {
            case null:
                return Vector2.Zero;
            case Vector2 vector:
                return vector;
            case Dictionary<string, int> numbers:
                return new Vector2(numbers["x"], numbers["y"]);
            case var value:
                var members = value as Dictionary<string, object?>;
                return new Vector2(members.GetInt("x"), members.GetInt("y"));
        }
    }

    /// <summary>Reads a vector of whole numbers.</summary>
    public static Vector4 GetVector4Int(this Dictionary<string, object?>? map, string key, Vector4 defaultValue = default)
    {
        switch (map.GetObject(key))
        {
            case null:
                return defaultValue;
            case Vector4 vector:
                return vector;
            case Dictionary<string, int> numbers:
                return new Vector4(numbers["x"], numbers["y"], numbers["z"], numbers["w"]);
            case Dictionary<string, object?> members:
                return new Vector4(members.GetInt("x"), members.GetInt("y"), members.GetInt("z"), members.GetInt("w"));
            case var value:
                throw new DamagedValueException(key, value);
        }
    }

    public static Dictionary<string, object?>? AsStringObjectDictionary(object? value)
    {
        if (value is not null and not Dictionary<string, object?>)
            ReportUnreadable(new InvalidCastException(), "object to object dictionary");
        return value as Dictionary<string, object?>;
    }

    public static List<T>? AsList<T>(object? value)
    {
        var list = value is List<object?> elements ? JsonConversions.CastAll<T>(elements) : null;
        if (list is null)
            ReportUnreadable(new InvalidCastException(), "object to list");
        return list;
    }

    public static T[]? AsArray<T>(object? value)
    {
        var list = value is List<object?> elements ? JsonConversions.CastAll<T>(elements) : null;
        if (list is null)
            ReportUnreadable(new InvalidCastException(), "object to array");
        return list?.ToArray();
    }

    public static T ParseEnum<T>(object? value)
        where T : struct, Enum
    {
        if (value is not null && Enum.TryParse<T>(JsonConversions.ToText(value), out var member))
            return member;

        ReportUnreadable(new ArgumentException($"\"{value}\" is no {typeof(T).Name}."), "object to enum");
        return default;
    }

    /// <summary>Reads the name of an enum's member, ignoring upper and lower case.</summary>
    public static bool TryParseEnum<T>(object? value, out T member)
        where T : struct, Enum
    {
        member = default;
        return value is not null && Enum.TryParse(JsonConversions.ToText(value), ignoreCase: true, out member);
    }

    /// <summary>Converts a list of red, green, blue and alpha, each from 0 to 1.</summary>
    public static Color ConvertToColor(this List<object?> channels) => ColorAt(channels, 0);

    /// <summary>Copies a map by writing and parsing it, so the copy contains only the types of parsed JSON.</summary>
    public static Dictionary<string, object?>? DeepCopy(this Dictionary<string, object?>? map) =>
        map is null ? null : JsonText.ReadObject(JsonText.Write(map));

    private static T[] ToArray<T>(object? value) =>
        JsonConversions.CastAll<T>((List<object?>?)value ?? throw new InvalidCastException("Null is no list."))?.ToArray()
        ?? throw new InvalidCastException($"An element is no {typeof(T).Name}.");

    private static Color ColorAt(List<object?> numbers, int at) => new(
        JsonConversions.ToFloat(numbers[at]), JsonConversions.ToFloat(numbers[at + 1]),
        JsonConversions.ToFloat(numbers[at + 2]), JsonConversions.ToFloat(numbers[at + 3]));

    private static T Convert<T>(Dictionary<string, object?>? map, string key, T defaultValue, Func<object?, T> convert, string kind)
    {
        try
        {
            return map is not null && map.TryGetValue(key, out var value)
                ? convert(value)
                : throw new KeyNotFoundException($"There is no \"{key}\".");
        }
        catch (Exception e) when (e is KeyNotFoundException or InvalidCastException or FormatException or OverflowException)
        {
            ReportUnreadable(e, $"value for key '{key}' to {kind}");
            return defaultValue;
        }
    }

    private static void ReportUnreadable(Exception e, string what) =>
        Report.Exception(e, $"{nameof(JsonExtensions)} Could not convert {what}");
}

using System.Globalization;

namespace Zephra.Core;

/// <summary>Converts values of parsed JSON to other types, or throws if that is not possible.</summary>
internal static class JsonConversions
{
    private const NumberStyles Fractional = NumberStyles.Float | NumberStyles.AllowThousands;

    public static bool ToBool(object? value) => Convert.ToBoolean(value, CultureInfo.InvariantCulture);

    public static int ToInt(object? value) => Convert.ToInt32(value, CultureInfo.CurrentCulture);

    public static long ToLong(object? value) => Convert.ToInt64(value, CultureInfo.CurrentCulture);

    public static float ToFloat(object? value) => Convert.ToSingle(value, CultureInfo.InvariantCulture);

    public static decimal ToDecimal(object? value) => value is string text
        ? decimal.Parse(text, Fractional, CultureInfo.InvariantCulture)
        : Convert.ToDecimal(value, CultureInfo.InvariantCulture);

    public static DateTime ToDateTime(object? value) => Convert.ToDateTime(value, CultureInfo.CurrentCulture);

    public static string ToText(object value) => Convert.ToString(value, CultureInfo.CurrentCulture) ?? "";

    /// <summary>Accepts a value only if it already has the type, and null only if the type allows it.</summary>
    public static bool TryCast<T>(object? value, out T cast)
    {
        cast = value is T match ? match : default!;
        return value is T || (value is null && default(T) is null);
    }

    /// <summary>Returns null if any element has another type.</summary>
    public static List<T>? CastAll<T>(List<object?> elements)
    {
        var all = new List<T>(elements.Count);
        foreach (var element in elements)
        {
            if (!TryCast<T>(element, out var cast))
                return null;
            all.Add(cast);
        }

        return all;
    }
}

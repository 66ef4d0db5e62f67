using System.Globalization;

namespace Vyx2.Core;

public static class DictionaryExtensions
{
    /// <summary>Reads a value and converts it to a type. If that is not possible, it returns false, and the result is the default value.</summary>
    public static bool TryGetTypedValue<T>(this Dictionary<string, object?> dictionary, string key, out T result, T defaultValue)
    {
        result = defaultValue;
        if (!dictionary.TryGetValue(key, out var value))
            return false;

        try
        {
            result = (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!;
            return true;
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            return false;
        }
    }
}

/*
 * Looks up a stored value and converts it to the type the caller asks for. A missing or null entry
 * and a failed conversion are both reported and answered with the caller's default.
 */
using System.Globalization;

namespace Zephra.Core;

public sealed class ConfigProvider(IConfigRepository repository) : IConfigProvider
{
    public T Get<T>(string key, T defaultValue)
    {
        if (repository.Get(key) is not { } stored)
        {
            Report.Error($"ConfigProvider::Did not have entry for '{key}', returning default value: '{defaultValue}'");
            return defaultValue;
        }

        try
        {
            // The invariant culture reads "1.5" as the same number on every machine; "abc" for an
            // int raises a FormatException and ends in the default.
            return (T)Convert.ChangeType(stored, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            Report.Exception(e);
            return defaultValue;
        }
    }
}

namespace Zephra.Core;

/// <summary>A member of a JSON object holds something that is no value for it.</summary>
public sealed class DamagedValueException(string key, object? value, Exception? cause = null)
    : FormatException($"\"{key}\" cannot be \"{value}\".", cause)
{
    public string Key { get; } = key;
}

namespace Zephra.Core;

/// <summary>Thrown if a member of a JSON object has a value that cannot be converted to the expected type.</summary>
public sealed class DamagedValueException(string key, object? value, Exception? cause = null)
    : FormatException($"\"{key}\" cannot be \"{value}\".", cause)
{
    public string Key { get; } = key;
}

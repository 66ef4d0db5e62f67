/*
 * Looks up a value by the name of an inner dictionary and the name of a property, and converts it
 * to text, colours or numbers. Every method goes through GetObject, and the list methods split the
 * text that GetString returns. Missing data gives a default or an empty list instead of an
 * exception.
 */
using System.Globalization;

namespace Vyx2.Avatars;

/// <summary>Reads single values out of an item's additional data, which is a dictionary of dictionaries.</summary>
public static class AvatarContentHelper
{
    public const char Separator = ',';

    /// <summary>
    /// Gives null if the data, the inner dictionary or the property is missing, or if the inner
    /// value is not such a dictionary.
    /// </summary>
    public static object? GetObject(IReadOnlyDictionary<string, object?>? data, string dataObject, string property) =>
        (data?.GetValueOrDefault(dataObject) as IReadOnlyDictionary<string, object?>)?.GetValueOrDefault(property);

    /// <summary>
    /// The invariant culture keeps 0.5 as "0.5"; a culture with decimal commas would give "0,5",
    /// which GetStrings would split in two.
    /// </summary>
    public static string? GetString(IReadOnlyDictionary<string, object?>? data, string dataObject, string property, string? defaultValue = null) =>
        GetObject(data, dataObject, property) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) ?? defaultValue : defaultValue;

    public static string[] GetStrings(IReadOnlyDictionary<string, object?>? data, string dataObject, string property) =>
        GetString(data, dataObject, property) is { Length: > 0 } text ? text.Split(Separator) : [];

    /// <summary>
    /// An unreadable colour becomes white and is not dropped, so the other colours keep their
    /// positions.
    /// </summary>
    public static List<Color> GetColors(IReadOnlyDictionary<string, object?>? data, string dataObject, string property) =>
        [.. GetStrings(data, dataObject, property).Select(text => Color.TryParse(text, out var color) ? color : Color.White)];

    /// <summary>
    /// With the default 0, the text "0.5,x,2" gives 0.5, 0 and 2.
    /// </summary>
    public static List<float> GetFloats(IReadOnlyDictionary<string, object?>? data, string dataObject, string property, float defaultValue = 0f) =>
        [.. GetStrings(data, dataObject, property).Select(text => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : defaultValue)];

    /// <summary>
    /// Returns the first number, or the default if there is none.
    /// </summary>
    public static float GetFloat(IReadOnlyDictionary<string, object?>? data, string dataObject, string property, float defaultValue = 0f) =>
        GetFloats(data, dataObject, property, defaultValue).FirstOrDefault(defaultValue);
}

/*
 * Leaves both directions to ColorHelper. CanConvert answers false, so a serialiser does not pick
 * this converter by type; an attribute has to name it.
 */
using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>Reads and writes a list of colours as a single string.</summary>
public sealed class ColorsConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => false;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.Value is string text)
            return ColorHelper.ColorsFromString(text);

        // Moves past the children of an object or array, so that the rest of the record can still
        // be read.
        reader.Skip();
        return null;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        writer.WriteValue(ColorHelper.ColorsToString(value as IEnumerable<Color>));
}

/*
 * Splits a JSON string at its commas on reading and joins the list again on writing.
 */
using Newtonsoft.Json;

namespace Vyx2.Shops;

/// <summary>Stores a list of words as one string, separated by commas.</summary>
public sealed class StringArrayConverter : JsonConverter<IReadOnlyList<string>>
{
    public override IReadOnlyList<string>? ReadJson(
        JsonReader reader, Type objectType, IReadOnlyList<string>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.Value is string text)
            return text.Split(',');

        // Steps over a whole array or object, so that the serializer continues with the next
        // property and not inside this value.
        reader.Skip();
        return null;
    }

    public override void WriteJson(JsonWriter writer, IReadOnlyList<string>? value, JsonSerializer serializer) =>
        writer.WriteValue(string.Join(',', value ?? []));
}

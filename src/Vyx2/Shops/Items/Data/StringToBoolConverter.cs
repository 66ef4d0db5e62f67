using Newtonsoft.Json;

namespace Vyx2.Shops;

/// <summary>The catalogue keeps all values as strings; only the string "true" is true.</summary>
public sealed class StringToBoolConverter : JsonConverter<bool>
{
    public override bool ReadJson(JsonReader reader, Type objectType, bool existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.Value is string text)
            return text.Equals("true", StringComparison.OrdinalIgnoreCase);

        reader.Skip();
        return false;
    }

    public override void WriteJson(JsonWriter writer, bool value, JsonSerializer serializer) => writer.WriteValue(value ? "true" : "false");
}

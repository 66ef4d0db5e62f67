using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Accepts only numbers, texts, booleans and null for a field of type object, so that a file cannot create instances of any class.</summary>
internal sealed class PlainValueJson : JsonConverter
{
    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType is JsonToken.Null or JsonToken.Boolean or JsonToken.Integer or JsonToken.Float or JsonToken.String
            ? reader.Value
            : throw new JsonSerializationException($"{reader.Path}: only a plain value can stand here.");

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value);
}

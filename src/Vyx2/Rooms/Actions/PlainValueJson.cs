using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>A number, a text or a truth value where the declared type would let a file choose any class.</summary>
internal sealed class PlainValueJson : JsonConverter
{
    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType is JsonToken.Null or JsonToken.Boolean or JsonToken.Integer or JsonToken.Float or JsonToken.String
            ? reader.Value
            : throw new JsonSerializationException($"{reader.Path}: only a plain value can stand here.");

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value);
}

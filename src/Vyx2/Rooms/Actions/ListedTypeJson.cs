using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Stores a class of <see cref="RoomActionTypes"/> as its name. Reading any other name fails.</summary>
internal sealed class ListedTypeJson(RoomActionTypes.Kind kind) : JsonConverter<Type>
{
    public override Type? ReadJson(JsonReader reader, Type objectType, Type? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null
            ? null
            : RoomActionTypes.Find(kind, reader.Value as string ?? "")
                ?? throw new JsonSerializationException($"{reader.Path}: {nameof(RoomActionTypes)} lists no {kind} \"{reader.Value}\", only {string.Join(", ", RoomActionTypes.All(kind).Select(type => type.Name))}.");

    public override void WriteJson(JsonWriter writer, Type? value, JsonSerializer serializer) => writer.WriteValue(value?.Name);
}

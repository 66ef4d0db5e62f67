using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Stores a class of <see cref="RoomActionTypes"/> as its name. Reading any other name fails.</summary>
internal sealed class ListedTypeJson(RoomActionTypes.Kind kind) : JsonConverter<Type>
{
    public override Type? ReadJson(JsonReader reader, Type objectType, Type? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        if (RoomActionTypes.Find(kind, reader.Value as string ?? "") is { } listed)
            return listed;

        var known = string.Join(", ", RoomActionTypes.All(kind).Select(type => type.Name));
        throw new JsonSerializationException($"{reader.Path}: {nameof(RoomActionTypes)} lists no {kind} \"{reader.Value}\", only {known}.");
    }

    public override void WriteJson(JsonWriter writer, Type? value, JsonSerializer serializer) => writer.WriteValue(value?.Name);
}

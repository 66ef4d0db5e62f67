using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Stores a class of <see cref="RoomActionTypes"/> as its name. Any other name is read as null, because homes may come from other programs.</summary>
internal sealed class ListedTypeJson(RoomActionTypes.Kind kind) : JsonConverter<Type>
{
    public override Type? ReadJson(JsonReader reader, Type objectType, Type? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.Value is string name ? RoomActionTypes.Find(kind, name) : null;

    public override void WriteJson(JsonWriter writer, Type? value, JsonSerializer serializer) => writer.WriteValue(value?.Name);
}

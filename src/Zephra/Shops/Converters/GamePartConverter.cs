using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>Deserialises the game-specific part of a record as the class that the game's content factory names.</summary>
public abstract class GamePartConverter(Func<IManagedContentFactory, Type> typeOfPart) : JsonConverter
{
    public override bool CanConvert(Type objectType) => false;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        serializer.Deserialize(reader, typeOfPart(ManagedContentFactoryContainer.Installed));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => serializer.Serialize(writer, value);
}

using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>Deserialises a property whose type is an interface or base class as a <typeparamref name="T"/>.</summary>
public sealed class ConcreteTypeConverter<T> : JsonConverter
    where T : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsAssignableFrom(typeof(T));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        // Deserialising a T directly would call this converter again without end if it is registered with the serialiser.
        var value = Activator.CreateInstance<T>();
        serializer.Populate(reader, value);
        return value;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}

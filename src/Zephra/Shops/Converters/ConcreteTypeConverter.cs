using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>Reads a member that is declared as an interface or a base class as a <typeparamref name="T"/>.</summary>
public sealed class ConcreteTypeConverter<T> : JsonConverter
    where T : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsAssignableFrom(typeof(T));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        // Asking the serialiser for a T would lead back here where this converter is one of its own.
        var value = Activator.CreateInstance<T>();
        serializer.Populate(reader, value);
        return value;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}

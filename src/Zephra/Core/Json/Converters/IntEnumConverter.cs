/*
 * Reads a string as a member's name and anything else as its value, and writes the underlying
 * number.
 */
using Newtonsoft.Json;

namespace Zephra.Core;

/// <summary>Writes enum members as numbers. Reads numbers as well as names.</summary>
public sealed class IntEnumConverter : JsonConverter<Enum>
{
    public override Enum ReadJson(JsonReader reader, Type objectType, Enum? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            // Names are case-sensitive; a number that belongs to no member is accepted unchecked.
            return (Enum)(reader.Value is string name ? Enum.Parse(objectType, name) : Enum.ToObject(objectType, reader.Value!));
        }
        catch (ArgumentException e)
        {
            // JSON null ends here too, because ToObject rejects it with an ArgumentNullException.
            throw new JsonSerializationException($"{reader.Path}: {reader.Value ?? "null"} is no {objectType.Name}.", e);
        }
    }

    public override void WriteJson(JsonWriter writer, Enum? value, JsonSerializer serializer) =>
        writer.WriteValue(Convert.ChangeType(value, Enum.GetUnderlyingType(value!.GetType())));
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Core;

/// <summary>
/// Writes a value that consists of numbers as an object with a member for each number. When reading, missing members are 0 and
/// unknown ones are ignored.
/// </summary>
public abstract class NumbersJsonConverter<T>(string[] names) : JsonConverter<T>
    where T : struct
{
    public sealed override T ReadJson(JsonReader reader, Type objectType, T existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var members = JObject.Load(reader);
        return Make(Array.ConvertAll(names, name => members.TryGetValue(name, out var number) ? (float)number : 0f));
    }

    public sealed override void WriteJson(JsonWriter writer, T value, JsonSerializer serializer)
    {
        var numbers = Take(value);
        writer.WriteStartObject();
        for (var i = 0; i < names.Length; i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(numbers[i]);
        }

        writer.WriteEndObject();
    }

    protected abstract T Make(float[] numbers);

    protected abstract float[] Take(T value);
}

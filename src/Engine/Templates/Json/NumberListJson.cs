using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Reads a small value made of numbers, such as a vector, from a list, from an object with a
/// name for each number, or from one number for all. Writes it as an object.
/// </summary>
internal class NumberListJson<T>(string[] names, Func<float[], T> make, Func<T, float[]> take, T start = default) : JsonConverter
    where T : struct
{
    public override bool CanConvert(Type objectType) => objectType == typeof(T) || objectType == typeof(T?);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        try
        {
            return Read(JToken.Load(reader), existingValue as T? ?? start);
        }
        catch (FormatException e)
        {
            throw reader.Refuse(e.Message);
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var numbers = take((T)value!);
        writer.WriteStartObject();
        for (var i = 0; i < names.Length; i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(numbers[i]);
        }

        writer.WriteEndObject();
    }

    /// <summary>Reads a value. Numbers that the text leaves out keep their present value.</summary>
    public virtual T Read(JToken token, T present)
    {
        var numbers = take(present);
        switch (token)
        {
            case JArray list when list.Count <= names.Length:
                for (var i = 0; i < list.Count; i++)
                    numbers[i] = (float)list[i];
                break;
            case JObject named when named.Properties().All(property => names.Contains(property.Name)):
                foreach (var (name, value) in named)
                    numbers[Array.IndexOf(names, name)] = (float)value!;
                break;
            case { Type: JTokenType.Integer or JTokenType.Float }:
                Array.Fill(numbers, (float)token);
                break;
            default:
                throw new FormatException($"{token.ToString(Formatting.None)} is not made of {string.Join(", ", names)}.");
        }

        return make(numbers);
    }
}

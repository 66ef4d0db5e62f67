/*
 * Converts gradients to and from JSON, choosing the form by the type of the loaded token. Keys may
 * be listed in any order, because the constructor of Gradient sorts them. Colours are read through
 * ColorJson and written as hexadecimal text after a number sign.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Writes a gradient as a list of [time, colour]; a single colour stands for the whole range.</summary>
internal sealed class GradientJson : JsonConverter<Gradient>
{
    public override Gradient? ReadJson(JsonReader reader, Type objectType, Gradient? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        JToken.Load(reader) switch
        {
            JArray keys => new Gradient(keys.Select(ReadKey)),
            { Type: JTokenType.Null } => null,
            { Type: JTokenType.String } color => new Gradient((0f, ReadColor(color))),
            _ => throw new JsonSerializationException("A gradient is a colour or a list of [time, colour]."),
        };

    public override void WriteJson(JsonWriter writer, Gradient? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        // A gradient read from a single colour is written as a list too, with one key at time 0.
        writer.WriteStartArray();
        foreach (var (time, color) in value.Keys)
            new JArray(time, "#" + color.ToHex()).WriteTo(writer);
        writer.WriteEndArray();
    }

    /// <summary>
    /// Two elements are required; a shorter or longer list throws instead of being cut or filled
    /// up.
    /// </summary>
    private static (float Time, Color Color) ReadKey(JToken token) => token is JArray { Count: 2 } key
        ? ((float)key[0], ReadColor(key[1]))
        : throw new JsonSerializationException("A key of a gradient is [time, colour].");

    private static Color ReadColor(JToken token) => new ColorJson().Read(token, Color.Black);
}

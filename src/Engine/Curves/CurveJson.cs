/*
 * Converts curves to and from JSON. Reading loads the whole token and picks the form by its type;
 * the keys of a list become arrays of two to four floats, from which Read builds the curve.
 * Writing gives both slopes of each key, so slopes worked out while reading are stored explicitly.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Writes a curve as a list of keys: [time, value], [time, value, slope] or [time, value, slope before, slope after].
/// Keys without slopes are joined by straight lines; a single number is a constant.
/// </summary>
internal sealed class CurveJson : JsonConverter<Curve>
{
    public override Curve? ReadJson(JsonReader reader, Type objectType, Curve? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        JToken.Load(reader) switch
        {
            JArray keys => Read([.. keys.Select(ReadKey)]),
            { Type: JTokenType.Null } => null,
            { Type: JTokenType.Integer or JTokenType.Float } number => Curve.Constant((float)number),
            _ => throw new JsonSerializationException("A curve is a number or a list of keys."),
        };

    public override void WriteJson(JsonWriter writer, Curve? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        writer.WriteStartArray();
        foreach (var key in value.Keys)
            new JArray(key.Time, key.Value, Slope(key.InTangent), Slope(key.OutTangent)).WriteTo(writer);
        writer.WriteEndArray();
    }

    /// <summary>
    /// JSON has no number for infinity, so a slope that is not finite becomes a word, read back as
    /// positive infinity, which Curve treats as a step.
    /// </summary>
    private static JToken Slope(float tangent) => float.IsFinite(tangent) ? tangent : "step";

    private static float Slope(JToken token) => token.Type == JTokenType.String && (string?)token == "step" ? float.PositiveInfinity : (float)token;

    private static float[] ReadKey(JToken token) => token is JArray { Count: >= 2 and <= 4 } numbers
        ? [(float)numbers[0], (float)numbers[1], .. numbers.Skip(2).Select(Slope)]
        : throw new JsonSerializationException("A key of a curve is a list of two to four numbers.");

    private static Curve Read(float[][] keys)
    {
        // SlopeBetween takes neighbours by index, so the keys must be in order of time first.
        Array.Sort(keys, (a, b) => a[0].CompareTo(b[0]));
        return new Curve(keys.Select((key, i) => key.Length == 2
            ? new CurveKey(key[0], key[1], SlopeBetween(i - 1, i), SlopeBetween(i, i + 1))
            : new CurveKey(key[0], key[1], key[2], key[^1])));

        // For [0, 0], [2, 4], [3, 4] the middle key gets slope 2 before and 0 after. The outer
        // sides and equal times get 0, which avoids a division by zero.
        float SlopeBetween(int from, int to) => from < 0 || to >= keys.Length || keys[to][0] == keys[from][0]
            ? 0f
            : (keys[to][1] - keys[from][1]) / (keys[to][0] - keys[from][0]);
    }
}

using System.Collections;
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Core;

/// <summary>
/// Converts between JSON and plain values: objects become dictionaries, arrays lists, whole numbers <see cref="long"/> and other
/// numbers <see cref="double"/>. <see cref="JsonExtensions"/> reads the dictionaries.
/// </summary>
public static class JsonText
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        CheckAdditionalContent = true,
        DateParseHandling = DateParseHandling.None,
        MaxDepth = 512,
    };

    /// <summary>Parses a text; null if it is blank or not valid JSON.</summary>
    public static object? Read(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;

        try
        {
            return Plain(JsonConvert.DeserializeObject<JToken>(text, Settings));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Parses a text that contains a JSON object; null for anything else.</summary>
    public static Dictionary<string, object?>? ReadObject(string? text) => Read(text) as Dictionary<string, object?>;

    public static string Write(object? value)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text);
        Write(writer, value);
        return text.ToString();
    }

    private static object? Plain(JToken? token) => token switch
    {
        JObject map => map.Properties().ToDictionary(property => property.Name, property => Plain(property.Value)),
        JArray list => list.Select(Plain).ToList(),
        JValue { Value: BigInteger big } => (double)big,
        JValue value => value.Value,
        _ => null,
    };

    private static void Write(JsonTextWriter writer, object? value)
    {
        switch (value)
        {
            case IDictionary map:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in map)
                {
                    writer.WritePropertyName(entry.Key.ToString()!);
                    Write(writer, entry.Value);
                }

                writer.WriteEndObject();
                break;
            case null or string or bool:
                writer.WriteValue(value);
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var element in list)
                    Write(writer, element);
                writer.WriteEndArray();
                break;

            // Writes the fewest digits that give the same number when read; whole numbers have no ".0".
            case float or double or decimal or int or long or short or byte or uint or ulong:
                var digits = Convert.ToString(value, CultureInfo.InvariantCulture)!;
                writer.WriteRawValue(char.IsAsciiDigit(digits[^1]) ? digits : "null");
                break;
            case DateTime date:
                writer.WriteValue(date.ToString("O", CultureInfo.InvariantCulture));
                break;
            default:
                writer.WriteValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
        }
    }
}

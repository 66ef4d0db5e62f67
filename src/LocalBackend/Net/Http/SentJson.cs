using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Reads what a client has sent. A list or an object where a text belongs is none, and is never written out.</summary>
internal static class SentJson
{
    private const int MaxDepth = 64;

    /// <summary>Longer than any id, key or name of a thing.</summary>
    private const int LongestName = 200;

    /// <summary>Null for what is no JSON. Texts that look like dates stay texts.</summary>
    public static JToken? Read(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None, MaxDepth = MaxDepth };
            return JToken.ReadFrom(reader);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string? AsText(this JToken? value) => (value as JValue)?.ToString(CultureInfo.InvariantCulture);

    /// <summary>The ids or keys that a list names, each once; refuses a longer list, and one that holds anything else.</summary>
    public static string[] AsNames(this JToken? list, int most) =>
        list is JArray names && names.Count <= most && names.All(name => name is JValue { Value: null or string { Length: <= LongestName } })
            ? [.. names.Values<string>().OfType<string>().Distinct()]
            : throw Refusal.BadRequest("malformedList");
}

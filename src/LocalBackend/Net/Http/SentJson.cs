using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Reads JSON from clients. A list or an object in place of a text counts as missing, and is never converted to text.</summary>
internal static class SentJson
{
    /// <summary>
    /// Most steps in reading what a request contains. Each may take fifty times as much memory as it has bytes. The longest list that the game sends has
    /// 5,000 names.
    /// </summary>
    public const int MostSteps = 10_000;

    private const int MaxDepth = 64;

    /// <summary>Longest id or key in characters; all real ones are shorter.</summary>
    private const int LongestName = 200;

    /// <summary>Reads JSON; returns null if it is malformed. Texts that look like dates are not converted.</summary>
    public static JToken? Read(string text)
    {
        try
        {
            using var reader = new Reader(text);
            return JToken.ReadFrom(reader);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string? AsText(this JToken? value) => (value as JValue)?.ToString(CultureInfo.InvariantCulture);

    /// <summary>The ids or keys in a list, without repetitions. A list that is too long or contains anything else is refused.</summary>
    public static string[] AsNames(this JToken? list, int most) =>
        list is JArray names && names.Count <= most && names.All(name => name is JValue { Value: null or string { Length: <= LongestName } })
            ? [.. names.Values<string>().OfType<string>().Distinct()]
            : throw Refusal.BadRequest("malformedList");

    /// <summary>Ends after too many steps, and refuses "undefined", which is no JSON. The database could not read what was stored with it.</summary>
    private sealed class Reader : JsonTextReader
    {
        private int steps;

        public Reader(string text)
            : base(new StringReader(text)) => (DateParseHandling, MaxDepth) = (DateParseHandling.None, SentJson.MaxDepth);

        public override bool Read() =>
            base.Read() && (++steps <= MostSteps && TokenType != JsonToken.Undefined ? true : throw new JsonReaderException("This is too long, or undefined."));
    }
}

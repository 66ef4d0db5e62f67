using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>Converts the arguments of an event to JSON and back.</summary>
public sealed class SocketPacketDecoder
{
    // Dates are not parsed: a chat line that looks like a date must stay unchanged.
    private static readonly JsonSerializerSettings Settings = new()
    {
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
    };

    /// <summary>Gives null if the text is not a JSON array.</summary>
    public JArray? Decode(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(json, Settings) as JArray;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public string Encode(IReadOnlyList<object?> arguments) => JsonConvert.SerializeObject(arguments, Settings);
}

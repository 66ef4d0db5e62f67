using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>Turns the arguments of an event into text and back.</summary>
public sealed class SocketPacketDecoder
{
    // A chat line that looks like a date must stay as it was written.
    private static readonly JsonSerializerSettings Settings = new()
    {
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
    };

    /// <summary>Null for a text that is no list.</summary>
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

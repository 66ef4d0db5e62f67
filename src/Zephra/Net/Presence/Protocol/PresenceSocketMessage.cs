using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Something that the client tells the presence service. It travels as one text that holds its envelope.</summary>
public class PresenceSocketMessage(string type) : ISocketMessage
{
    [JsonProperty(EnvelopeDecoder.MessageTypeKey, Order = -2)]
    public string Type { get; } = type;

    public string GetMessageType() => Type;

    public object MessageToBin() => ToString();

    /// <summary>May hold an access token, and is nothing for a log.</summary>
    public override string ToString() => JsonConvert.SerializeObject(this);
}

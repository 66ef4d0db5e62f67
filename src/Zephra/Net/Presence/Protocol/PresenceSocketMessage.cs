using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>A message to the presence service. It is sent as one JSON string that holds the message's type and data.</summary>
public class PresenceSocketMessage(string type) : ISocketMessage
{
    [JsonProperty(EnvelopeDecoder.MessageTypeKey, Order = -2)]
    public string Type { get; } = type;

    public string GetMessageType() => Type;

    public object MessageToBin() => ToString();

    /// <summary>The message as JSON. Do not log it: it may hold an access token.</summary>
    public override string ToString() => JsonConvert.SerializeObject(this);
}

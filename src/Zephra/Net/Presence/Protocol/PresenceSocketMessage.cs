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

public class PresenceSocketMessageTyped<T>(string type, T data) : PresenceSocketMessage(type)
{
    [JsonProperty(EnvelopeDecoder.MessageContentKey)]
    public T Data { get; protected set; } = data;
}

/// <summary>Something for one other player. It travels as an object, not as a text.</summary>
public sealed class PresenceSocketMessageToClient<T>(string type, string targetUserId, T data) : ISocketMessage
{
    [JsonProperty(EnvelopeDecoder.MessageTypeKey)]
    public string Type { get; } = type;

    [JsonProperty("targetUserId")]
    public string TargetUserId { get; } = targetUserId;

    [JsonProperty(EnvelopeDecoder.MessageContentKey)]
    public T Data { get; } = data;

    public string GetMessageType() => Type;

    public object MessageToBin() => this;

    public override string ToString() => JsonConvert.SerializeObject(this);
}

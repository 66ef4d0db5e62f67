using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>A message to one other player. It is sent as a JSON object, not as a string.</summary>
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

/*
 * Pairs a message code with its data. Sending uses GetMessageType and MessageToBin, which gives
 * the bare data, while ToString writes both under the envelope's keys.
 */
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>A message to a room's server with a payload, which is sent without an envelope.</summary>
public class MultiplayerSocketMessageTyped<T>(string type, T data) : ISocketMessage
{
    /// <summary>
    /// Only ToString uses these settings. Ignoring loops matters because Json.NET otherwise throws
    /// when an object refers back to itself.
    /// </summary>
    private static readonly JsonSerializerSettings ForLogs = new()
    {
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        Converters = [new Vector2JsonConverter(), new Vector3JsonConverter(), new Vector4JsonConverter(), new QuaternionJsonConverter()],
    };

    [JsonProperty(EnvelopeDecoder.MessageTypeKey)]
    public string Type { get; } = type;

    [JsonProperty(EnvelopeDecoder.MessageContentKey)]
    public T Data { get; } = data;

    public string GetMessageType() => Type;

    public object? MessageToBin() => Data;

    public override string ToString() => JsonConvert.SerializeObject(this, ForLogs);
}

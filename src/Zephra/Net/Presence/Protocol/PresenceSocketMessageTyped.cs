/*
 * Adds typed content to a message; subclasses may replace it, as PresencePingMessage does.
 */
using Newtonsoft.Json;

namespace Zephra.Net;

public class PresenceSocketMessageTyped<T>(string type, T data) : PresenceSocketMessage(type)
{
    [JsonProperty(EnvelopeDecoder.MessageContentKey)]
    public T Data { get; protected set; } = data;
}

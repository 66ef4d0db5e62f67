/*
 * Takes an event's JSON array apart and hands the message's type and content to CreatePayload,
 * which a subclass implements.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>Unwraps the envelope in which the presence servers and the room servers send every message.</summary>
public abstract class EnvelopeDecoder : ISocketPayloadDecoder
{
    public const string MessageTypeKey = "messageType";
    public const string MessageContentKey = "messageContent";

    private readonly SocketPacketDecoder arguments = new();

    /// <summary>
    /// Index 0 holds the event's name, so the first argument decides: a bare string is content
    /// typed by the event's name.
    /// </summary>
    public ISocketPacketPayload? Decode(SocketPacket packet) => arguments.Decode(packet.Json) switch
    {
        [_, JValue { Value: string text }, ..] => CreatePayload(packet.EventName, text),
        [_, JObject envelope, ..] => CreatePayload(envelope[MessageTypeKey]?.ToString(), TextOf(envelope[MessageContentKey])),
        _ => null,
    };

    protected abstract ISocketPacketPayload CreatePayload(string? eventName, string? content);

    /// <summary>
    /// An object or array becomes compact JSON; a number or boolean gives null.
    /// </summary>
    private static string? TextOf(JToken? content) => content switch
    {
        JValue { Value: string text } => text,
        JContainer => content.ToString(Formatting.None),
        _ => null,
    };
}

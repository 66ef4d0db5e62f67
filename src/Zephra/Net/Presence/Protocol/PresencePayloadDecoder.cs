/*
 * Makes EnvelopeDecoder produce PresencePacketPayload objects by overriding its factory method.
 */
namespace Zephra.Net;

public sealed class PresencePayloadDecoder : EnvelopeDecoder
{
    protected override ISocketPacketPayload CreatePayload(string? eventName, string? content) => new PresencePacketPayload(eventName, content);
}

/*
 * Leaves the unpacking to EnvelopeDecoder and only chooses the type of the result.
 */
namespace Zephra.Net;

public sealed class MultiplayerPayloadDecoder : EnvelopeDecoder
{
    protected override ISocketPacketPayload CreatePayload(string? eventName, string? content) => new MultiplayerPacketPayload(eventName, content);
}

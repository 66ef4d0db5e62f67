namespace Zephra.Net;

public sealed class PresencePayloadDecoder : EnvelopeDecoder
{
    protected override ISocketPacketPayload CreatePayload(string? eventName, string? content) => new PresencePacketPayload(eventName, content);
}

public sealed record PresencePacketPayload(string? EventName, string? Payload) : ISocketPacketPayload
{
    public string? GetEventName() => EventName;

    public string? GetPayload() => Payload;
}

namespace Zephra.Net;

public sealed class MultiplayerPayloadDecoder : EnvelopeDecoder
{
    protected override ISocketPacketPayload CreatePayload(string? eventName, string? content) => new MultiplayerPacketPayload(eventName, content);
}

public sealed record MultiplayerPacketPayload(string? EventName, string? Payload) : ISocketPacketPayload
{
    public string? GetEventName() => EventName;

    public string? GetPayload() => Payload;
}

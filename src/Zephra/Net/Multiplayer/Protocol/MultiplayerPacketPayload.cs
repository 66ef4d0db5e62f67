/*
 * Carries a packet's event name and content, either of which may be null.
 */
namespace Zephra.Net;

public sealed record MultiplayerPacketPayload(string? EventName, string? Payload) : ISocketPacketPayload
{
    public string? GetEventName() => EventName;

    public string? GetPayload() => Payload;
}

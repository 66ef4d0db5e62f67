/*
 * Pairs a packet's event name with its content as text; either may be null.
 */
namespace Zephra.Net;

public sealed record PresencePacketPayload(string? EventName, string? Payload) : ISocketPacketPayload
{
    public string? GetEventName() => EventName;

    public string? GetPayload() => Payload;
}

namespace Zephra.Net;

/// <summary>A message from a server, without its envelope.</summary>
public interface ISocketPacketPayload
{
    string? GetEventName();

    /// <summary>The content as JSON text.</summary>
    string? GetPayload();
}

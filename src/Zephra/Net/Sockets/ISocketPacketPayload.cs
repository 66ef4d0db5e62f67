namespace Zephra.Net;

/// <summary>A message of a server, out of its envelope.</summary>
public interface ISocketPacketPayload
{
    string? GetEventName();

    /// <summary>The content as JSON text.</summary>
    string? GetPayload();
}

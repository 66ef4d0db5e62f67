namespace Zephra.Net;

/// <summary>A Socket.IO event as it was received.</summary>
/// <param name="EventName">The name of the event.</param>
/// <param name="Json">A JSON array that holds the event's name, followed by its arguments.</param>
public sealed record SocketPacket(string EventName, string Json);

namespace Zephra.Net;

/// <summary>A Socket.IO event as it came.</summary>
/// <param name="EventName">The name of the event.</param>
/// <param name="Json">A list of that name and the arguments.</param>
public sealed record SocketPacket(string EventName, string Json);

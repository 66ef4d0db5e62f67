namespace Zephra.Net;

/// <summary>A message from the client to a server.</summary>
public interface ISocketMessage
{
    /// <summary>The name of the Socket.IO event that carries the message.</summary>
    string GetMessageType();

    /// <summary>The event's only argument.</summary>
    object? MessageToBin();
}

namespace Zephra.Net;

/// <summary>Something that the client tells a server.</summary>
public interface ISocketMessage
{
    /// <summary>Becomes the name of the Socket.IO event.</summary>
    string GetMessageType();

    /// <summary>The one argument of the event.</summary>
    object? MessageToBin();
}

/*
 * Separates users of a connection from SocketConnection, which implements it and picks handlers by
 * message type.
 */
namespace Zephra.Net;

public interface ISocketConnection
{
    void Connect(string? host, int timeoutSeconds);

    void Disconnect();

    bool IsConnected();

    void Send(ISocketMessage message);

    void UnregisterHandler(SocketMessageHandler handler);

    void RegisterHandler(SocketMessageHandler handler);
}

/*
 * Gives each connection state one fixed spelling, so that listeners to the status event can
 * compare against a constant. The constants are compiled into the code that uses them, so after
 * changing a value, rebuild the assemblies that refer to it.
 */
namespace Zephra.Net;

/// <summary>The values that <see cref="SocketConnection.StatusChangedEvent"/> reports.</summary>
public static class SocketStatus
{
    public const string Connecting = "connecting";
    public const string Connected = "connected";
    public const string Error = "error";
    public const string ConnectError = "connect_error";
    public const string ConnectTimeout = "connect_timeout";
    public const string Disconnected = "disconnected";
    public const string Reconnecting = "reconnecting";
    public const string ReconnectError = "reconnect_error";
    public const string ReconnectFailed = "reconnect_failed";
    public const string RoomJoinError = "room_join_error";
    public const string RefreshTokenFailed = "refresh_token_failed";
}

namespace Zephra.Net;

public enum PresenceEventType
{
    CONNECT = 0,
    RECONNECT = 1,
    DISCONNECT = 2,
    CONNECTED = 3,
    DISCONNECTED = 4,
    AUTHENTICATION_FAILED = 5,
    AUTHENTICATION_SUCCESS = 6,
    MESSAGE_RECEIVED = 7,

    /// <summary>An attempt to connect has failed.</summary>
    NOT_REACHED = 8,

    /// <summary>The player wants to go on here and not where he has played before.</summary>
    TAKING_OVER = 9,
}

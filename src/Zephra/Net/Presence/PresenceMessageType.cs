namespace Zephra.Net;

/// <summary>The kinds of messages between the client and the presence service.</summary>
public static class PresenceMessageType
{
    public const string Authentication = "10";
    public const string AuthenticationResponse = "11";
    public const string Disconnect = "12";
    public const string LogOutOtherSessions = "44";
    public const string NotificationFromFriend = "100";
    public const string NotificationFromFriends = "101";
    public const string NotificationFromNonFriend = "102";
    public const string Ping = "500";
}

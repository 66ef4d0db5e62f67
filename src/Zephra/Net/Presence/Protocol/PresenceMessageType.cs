/*
 * Defines the message types as strings, the form in which PresenceSocketMessage sends them, and
 * looks up a name for a code.
 */
namespace Zephra.Net;

/// <summary>The types of messages between the client and the presence service.</summary>
public static class PresenceMessageType
{
    public const string Authentication = "10";
    public const string AuthenticationResponse = "11";
    public const string Disconnect = "12";
    /// <summary>
    /// Brings one player's status, whereas RosterOnline and ProfilesOnline each bring an array.
    /// </summary>
    public const string ProfileOnline = "40";
    public const string RosterOnline = "41";
    public const string LogOutOtherSessions = "44";
    public const string ProfilesOnline = "47";
    /// <summary>
    /// PresenceConnection registers its general listeners for this type and the next two; a further
    /// notification type must be added to its list as well.
    /// </summary>
    public const string NotificationFromFriend = "100";
    public const string NotificationFromFriends = "101";
    public const string NotificationFromNonFriend = "102";
    public const string ConnectToProfile = "106";
    public const string ConnectToProfiles = "107";
    public const string DisconnectFromProfile = "113";
    /// <summary>
    /// Sent by PresenceConnection.ConfirmRead with the notification's raw JSON as content.
    /// </summary>
    public const string NewsRead = "120";
    public const string Ping = "500";
    /// <summary>
    /// Its arrival makes PresenceConnection calculate the latency.
    /// </summary>
    public const string Pong = "501";
    public const string ReloadStorageVersioning = "45537";

    private static readonly MessageCodeNames Names = new(typeof(PresenceMessageType));

    public static string? GetNameFromValue(string code) => Names.Find(code);
}

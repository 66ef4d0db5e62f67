/*
 * Holds the event types that PresenceSession compares incoming events with and sends its own
 * under. They are numbers written as text and compared as exact strings, so "010" would not match
 * "10".
 */
namespace LocalBackend.Social;

internal static class PresenceMessage
{
    public const string Authenticate = "10";
    public const string Authenticated = "11";
    public const string GoAway = "12";
    public const string PlayerStatus = "40";
    public const string Roster = "41";
    public const string LogOutOtherSessions = "44";
    public const string Notification = "100";
    public const string Follow = "106";
    public const string FollowMany = "107";
    public const string Unfollow = "113";
    public const string NewsRead = "120";
    public const string Ping = "500";
    public const string Pong = "501";
}

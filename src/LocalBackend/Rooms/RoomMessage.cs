namespace LocalBackend.Rooms;

internal static class RoomMessage
{
    public const string Join = "1000";
    public const string Joined = "2000";
    public const string Authenticate = "1007";
    public const string Authenticated = "2007";
    public const string Leave = "1009";
    public const string GoAway = "2009";
    public const string Ping = "1010";
    public const string Pong = "2010";
    public const string RenewToken = "1017";
    public const string TokenRenewed = "2017";
    public const string OtherJoined = "20000";
    public const string OtherLeft = "20090";
}

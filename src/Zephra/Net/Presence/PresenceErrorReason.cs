namespace Zephra.Net;

/// <summary>The reasons why the presence service refuses or disconnects a player. The service defines the numbers.</summary>
public enum PresenceErrorReason
{
    Unknown = 0,
    LoggedInElsewhere = 1,
    TokenExpired = 2,
}

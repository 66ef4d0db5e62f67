namespace Zephra.Net;

/// <summary>Why the presence service sends a player away. The numbers are the service's.</summary>
public enum PresenceErrorReason
{
    Unknown = 0,
    LoggedInElsewhere = 1,
    TokenExpired = 2,
}

namespace LocalBackend.Social;

/// <summary>Why a session is not or no longer accepted; the numbers are part of the protocol.</summary>
internal enum PresenceRefusal
{
    Unknown = 0,
    LoggedInElsewhere = 1,
    TokenExpired = 2,
}

namespace LocalBackend.Social;

/// <summary>Why a client is refused or disconnected. Clients know these numbers, so they must not change.</summary>
internal enum PresenceRefusal
{
    Unknown = 0,
    LoggedInElsewhere = 1,
    TokenExpired = 2,
}

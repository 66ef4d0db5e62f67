namespace LocalBackend.Rooms;

/// <summary>Why a room's server does not accept a player. Clients know these numbers, so they must not change.</summary>
internal enum RoomAuthenticationRefusal
{
    None = 0,
    ServerNotReady = 1,
    TokenExpired = 2,
    TokenInvalid = 3,
}

/// <summary>Why a player cannot join a room. Clients know these numbers, so they must not change.</summary>
internal enum RoomJoinRefusal
{
    None = 0,
    RoomNotFound = 1,
    RoomHardLimitReached = 2,
    RoomUserConnectionConflict = 3,
}

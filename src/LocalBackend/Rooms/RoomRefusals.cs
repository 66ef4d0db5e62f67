namespace LocalBackend.Rooms;

/// <summary>Why a room server does not accept a player; the numbers are part of the protocol.</summary>
internal enum RoomAuthenticationRefusal
{
    None = 0,
    ServerNotReady = 1,
    TokenExpired = 2,
    TokenInvalid = 3,
}

/// <summary>Why a player cannot join a room; the numbers are part of the protocol.</summary>
internal enum RoomJoinRefusal
{
    None = 0,
    RoomNotFound = 1,
    RoomHardLimitReached = 2,
    RoomUserConnectionConflict = 3,
}

/*
 * Tells which address failed; the retry itself uses RoomController's remembered reservation.
 */
using Zephra.Net;

namespace Zephra.Rooms;

public sealed record RoomJoinFailedPayload(MultiplayerConnectionInfo? ConnectionInfo, string RoomName) : IRoomPayload
{
    public string GetRoomName() => "";
}

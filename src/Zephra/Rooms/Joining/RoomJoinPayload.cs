/*
 * Asks for any room of this type and name, not a particular one.
 */
namespace Zephra.Rooms;

public sealed record RoomJoinPayload(string RoomName, string RoomType) : IRoomPayload
{
    public string GetRoomName() => RoomName;
}

/*
 * Decides which handler of RoomEventHandler runs, and so which payload fits.
 */
namespace Zephra.Rooms;

public enum RoomEventType
{
    INVITE_FRIEND_TO_ROOM = 0,
    JOIN_SPECIFIC_ROOM = 1,
    JOIN_ROOM = 2,
    JOIN_ROOM_FAILED = 3,
    ROOM_INVITE_RECEIVED = 4,
}

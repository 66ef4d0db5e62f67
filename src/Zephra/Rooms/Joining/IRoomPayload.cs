namespace Zephra.Rooms;

/// <summary>The data of a <see cref="RoomEvent"/>.</summary>
public interface IRoomPayload
{
    /// <summary>Gives the room's name, or an empty text if it is not known.</summary>
    string GetRoomName();
}

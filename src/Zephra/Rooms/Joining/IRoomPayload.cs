namespace Zephra.Rooms;

/// <summary>What a <see cref="RoomEvent"/> can carry.</summary>
public interface IRoomPayload
{
    /// <summary>Empty where the room is not known by its name.</summary>
    string GetRoomName();
}

namespace LocalBackend.Rooms;

/// <summary>One part of what players can do in a room. It handles the messages for that.</summary>
internal interface IRoomFeature
{
    void Map(RoomMessages messages);
}

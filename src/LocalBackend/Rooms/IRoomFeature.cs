namespace LocalBackend.Rooms;

/// <summary>Something that players can do in a room.</summary>
internal interface IRoomFeature
{
    void Map(RoomMessages messages);
}

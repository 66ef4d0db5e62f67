/*
 * Maps a stored format version to a new serializer; anything outside 1 to 3 throws
 * NotSupportedException.
 */
namespace Vyx2.Rooms;

public static class RoomModelSerializerFactory
{
    public static IRoomModelSerializer GetSerializer(int version) => version switch
    {
        1 => new RoomModelSerializerV1(),
        2 => new RoomModelSerializerV2(),
        3 => new RoomModelSerializerV3(),
        _ => throw new NotSupportedException($"Room model serializer for version {version} does not exist"),
    };
}

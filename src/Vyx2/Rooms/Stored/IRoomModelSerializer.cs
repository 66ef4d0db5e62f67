namespace Vyx2.Rooms;

/// <summary>One of the formats of rooms and props. The bytes do not tell which: the version travels beside them.</summary>
public interface IRoomModelSerializer
{
    byte[] SerializeModel(RoomModel model);

    RoomModel? DeserializeModel(byte[] data);

    PropModel? DeserializeElementModel(byte[] data);

    /// <summary>Null in the formats that cannot write a prop by itself.</summary>
    byte[]? SerializeElement(PropModel model);

    int GetVersion();
}

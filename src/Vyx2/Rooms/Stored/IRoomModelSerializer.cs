namespace Vyx2.Rooms;

/// <summary>
/// Reads and writes one format of stored rooms and props. The data do not contain the format's version, which is stored separately.
/// </summary>
public interface IRoomModelSerializer
{
    byte[] SerializeModel(RoomModel model);

    RoomModel? DeserializeModel(byte[] data);

    PropModel? DeserializeElementModel(byte[] data);

    /// <summary>Writes a single prop. Returns null if the format does not support that.</summary>
    byte[]? SerializeElement(PropModel model);

    int GetVersion();
}

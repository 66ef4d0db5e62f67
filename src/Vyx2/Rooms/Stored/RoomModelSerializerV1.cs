using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>The binary form that all other creations have. It knows no files of single props.</summary>
public sealed class RoomModelSerializerV1 : IRoomModelSerializer
{
    public byte[] SerializeModel(RoomModel model) => SerializationUtility.Serialize(model);

    public RoomModel? DeserializeModel(byte[] data) => SerializationUtility.Deserialize<RoomModel>(data);

    public PropModel DeserializeElementModel(byte[] data) => new();

    public byte[]? SerializeElement(PropModel model) => null;

    public int GetVersion() => 1;
}

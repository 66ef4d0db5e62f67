using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>The binary format that all other creations use as well. It cannot store single props.</summary>
public sealed class RoomModelSerializerV1 : IRoomModelSerializer
{
    public byte[] SerializeModel(RoomModel model) => SerializationUtility.Serialize(model);

    public RoomModel? DeserializeModel(byte[] data) => SerializationUtility.Deserialize<RoomModel>(data);

    public PropModel DeserializeElementModel(byte[] data) => new();

    public byte[]? SerializeElement(PropModel model) => null;

    public int GetVersion() => 1;
}

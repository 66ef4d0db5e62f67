using System.Text;
using Newtonsoft.Json;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A JSON format in which elements and actions contain the name of their class, given by <see cref="StoredNameAttribute"/>.</summary>
public sealed class RoomModelSerializerV3 : IRoomModelSerializer
{
    public byte[] SerializeModel(RoomModel model) => Write(model);

    public RoomModel? DeserializeModel(byte[] data) => Read<RoomModel>(data);

    public PropModel? DeserializeElementModel(byte[] data) => Read<PropModel>(data);

    public byte[] SerializeElement(PropModel model) => Write(model);

    public int GetVersion() => 3;

    private static byte[] Write<T>(T model) =>
        Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(model, typeof(T), JsonSerializationUtility.JsonSerializationSettings));

    private static T? Read<T>(byte[] data) =>
        JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(data), JsonSerializationUtility.JsonSerializationSettings);
}

using System.Numerics;
using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Where the player stood when he left his last room.</summary>
public sealed class ChatRoomPositionData
{
    [JsonIgnore]
    public Vector3 Position { get; set; }

    [JsonProperty("roomType")]
    public string? RoomType { get; set; }

    [JsonProperty("loadMode")]
    public LoadMode LoadMode { get; set; }

    [JsonProperty("direction")]
    public AvatarDirection Direction { get; set; }

    /// <summary>Rooms change, and with them where one can stand.</summary>
    [JsonProperty("roomsVersion")]
    public string? RoomsVersion { get; set; }

    [JsonProperty("position", Order = -2)]
    private Coordinates Stored
    {
        get => new(Position.X, Position.Y, Position.Z);
        set => Position = new Vector3(value.X, value.Y, value.Z);
    }

    private readonly record struct Coordinates(
        [property: JsonProperty("x")] float X, [property: JsonProperty("y")] float Y, [property: JsonProperty("z")] float Z);
}

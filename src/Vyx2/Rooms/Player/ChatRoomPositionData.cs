using System.Numerics;
using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>The player's last position in the room that he was in most recently.</summary>
public sealed class ChatRoomPositionData
{
    [JsonIgnore]
    public Vector3 Position { get; set; }

    /// <summary>Id of the seat or bed that he has there. Only kept until the game ends.</summary>
    [JsonIgnore]
    public int? Seat { get; set; }

    [JsonProperty("roomType")]
    public string? RoomType { get; set; }

    [JsonProperty("loadMode")]
    public LoadMode LoadMode { get; set; }

    [JsonProperty("direction")]
    public AvatarDirection Direction { get; set; }

    /// <summary>Version of the rooms when the position was saved. After a change of the rooms, an old position may no longer be walkable.</summary>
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

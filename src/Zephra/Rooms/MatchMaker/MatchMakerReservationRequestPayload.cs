using Newtonsoft.Json;

namespace Zephra.Rooms;

/// <summary>Describes the room in which a player wants a place.</summary>
public sealed class MatchMakerReservationRequestPayload
{
    [JsonProperty("joinType")]
    public JoinType JoinType { get; init; }

    [JsonProperty("roomType")]
    public string? RoomType { get; init; }

    [JsonProperty("roomInstanceId")]
    public string? RoomInstanceId { get; init; }

    [JsonProperty("parameters")]
    public MatchMakerReservationParameters? Parameters { get; init; }
}

using Newtonsoft.Json;

namespace Zephra.Rooms;

/// <summary>A room of the game. Invitations carry it too.</summary>
public sealed class MatchMakerChatRoomParameters : MatchMakerReservationParameters
{
    /// <summary>"Asset" for a room of the game, "UGC" for one that a player has made.</summary>
    public string? LoadMode { get; set; }

    /// <summary>The room's resource, or the id of the creation that it is built from.</summary>
    [JsonProperty("Level")]
    public string? RoomName { get; set; }

    /// <summary>Players meet only in rooms that look the same to all of them.</summary>
    public string? Version { get; set; }

    public override string ToString() => $"Level: {RoomName}, Version: {Version}, LoadMode: {LoadMode}, Culture: {Culture}";
}

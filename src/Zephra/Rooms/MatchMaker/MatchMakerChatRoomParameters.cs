using Newtonsoft.Json;

namespace Zephra.Rooms;

/// <summary>Describes a chat room to the match-maker and in invitations.</summary>
public sealed class MatchMakerChatRoomParameters : MatchMakerReservationParameters
{
    /// <summary>"Asset" for a room of the game, "UGC" for one that a player has made.</summary>
    public string? LoadMode { get; set; }

    /// <summary>The name of the room's resource, or the id of the creation that the room is built from.</summary>
    [JsonProperty("Level")]
    public string? RoomName { get; set; }

    /// <summary>The version of the room's look. Only players with the same version meet.</summary>
    public string? Version { get; set; }

    public override string ToString() => $"Level: {RoomName}, Version: {Version}, LoadMode: {LoadMode}, Culture: {Culture}";
}

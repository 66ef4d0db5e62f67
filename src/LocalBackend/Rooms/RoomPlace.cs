using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>The kind of room that a player wants. The first player opens it for all others, so the rest of the player's request is ignored.</summary>
/// <param name="Level">Name of one of the game's rooms, or the id of a creation.</param>
internal sealed record RoomPlace(bool IsCreation, string Level, string Version)
{
    private const int LongestName = 100;

    /// <summary>Stands for rooms that are the same everywhere, such as mini-games.</summary>
    public static RoomPlace Anywhere { get; } = new(false, "", "");

    /// <summary>Reads the kind of room from a request. Players with the same level and version meet, whatever their language.</summary>
    public static RoomPlace? Read(JObject? parameters)
    {
        return Name("LoadMode") switch
        {
            "Asset" when Name("Level") is { Length: > 0 } level && Name("Version") is { } version => new RoomPlace(false, level, version),
            "UGC" when Name("UgcId") is { Length: > 0 } creation => new RoomPlace(true, creation, ""),
            _ => null,
        };

        string? Name(string member) => (parameters?[member].AsText() ?? "") is { Length: <= LongestName } name ? name : null;
    }

    /// <summary>Describes the room for an invitation.</summary>
    public JObject ToJson() => new() { ["LoadMode"] = IsCreation ? "UGC" : "Asset", ["Level"] = Level, ["Version"] = Version };
}

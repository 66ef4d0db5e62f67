using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Which room a player asks for. Whoever asks first opens it for all, so nothing else of what he sends is kept.</summary>
/// <param name="Level">Of a room of the game, or the id of the creation.</param>
internal sealed record RoomPlace(bool IsCreation, string Level, string Version)
{
    private const int LongestName = 100;

    /// <summary>For rooms that are the same everywhere.</summary>
    public static RoomPlace Anywhere { get; } = new(false, "", "");

    /// <summary>Players who ask for the same level in the same version meet, whatever their language.</summary>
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

    /// <summary>What an invitation says of the room.</summary>
    public JObject ToJson() => new() { ["LoadMode"] = IsCreation ? "UGC" : "Asset", ["Level"] = Level, ["Version"] = Version };
}

using LocalBackend.Storage;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>What the others in a room see of a player before they ask for more.</summary>
internal static class RoomProfile
{
    public static JObject Read(Transaction db, string profileId) => new()
    {
        ["name"] = db.Text($"select name from profiles where id = {profileId}"),
    };
}

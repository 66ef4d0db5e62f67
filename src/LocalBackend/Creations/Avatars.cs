using LocalBackend.Storage;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>The avatar that a player wears, as it is told along with a profile.</summary>
internal static class Avatars
{
    public static JObject? Of(Transaction db, string profileId, string gameId)
    {
        if (db.Text($"select avatar_id from attributes where profile_id = {profileId} and game_id = {gameId}") is not { } id
            || CreationStore.Find(db, id) is not { } avatar)
            return null;

        return new JObject { ["id"] = id, ["gameId"] = gameId, ["face"] = Picture("face"), ["full"] = Picture("full") };

        string? Picture(string type) => avatar.Resources.FirstOrDefault(resource => resource.Type == type).Id;
    }
}

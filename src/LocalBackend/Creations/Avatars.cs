/*
 * Turns the avatar id that the attributes table holds for a profile in one game into a short JSON
 * description with its face and full resources.
 */
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Describes a player's present avatar, for clients that show the player's profile.</summary>
internal static class Avatars
{
    public static JObject? Of(Transaction db, string profileId, string gameId) => Find(db, profileId, gameId) is { } avatar
        ? new JObject { ["id"] = avatar.Id, ["gameId"] = gameId, ["face"] = avatar.ResourceId("face"), ["full"] = avatar.ResourceId("full") }
        : null;

    /// <summary>
    /// Null if there is no row, the id is null, or no such creation exists.
    /// </summary>
    public static Creation? Find(Transaction db, string profileId, string gameId) =>
        db.Text($"select avatar_id from attributes where profile_id = {profileId} and game_id = {gameId}") is { } id ? CreationStore.Find(db, id) : null;
}

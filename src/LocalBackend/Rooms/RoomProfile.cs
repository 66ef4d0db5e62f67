using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>The data about a player that all others in a room get at once.</summary>
internal static class RoomProfile
{
    public static JObject Read(Transaction db, string profileId, Backend backend)
    {
        var avatar = Avatars.Find(db, profileId, backend.Settings.GameId);
        return new JObject
        {
            ["name"] = Profiles.Get(db, profileId).Name,
            ["isVip"] = Memberships.IsVip(db, profileId, backend.Clock.Now),
            // Clients put this path before the ids of files, which are complete already.
            ["avatarBasePath"] = "",
            ["avatarFull"] = avatar?.ResourceId("full"),
            ["avatarFace"] = avatar?.ResourceId("face"),
            ["avatarRaw"] = avatar?.ResourceId("rawData"),
        };
    }
}

using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>What the others in a room see of a player before they ask for more.</summary>
internal static class RoomProfile
{
    public static JObject Read(Transaction db, string profileId, Backend backend)
    {
        var avatar = Avatars.Find(db, profileId, backend.Settings.GameId);
        return new JObject
        {
            ["name"] = Profiles.Get(db, profileId).Name,
            ["isVip"] = Memberships.IsVip(db, profileId, backend.Clock.Now),
            // Files are named by their whole id, so nothing stands before them.
            ["avatarBasePath"] = "",
            ["avatarFull"] = avatar?.ResourceId("full"),
            ["avatarFace"] = avatar?.ResourceId("face"),
            ["avatarRaw"] = avatar?.ResourceId("rawData"),
        };
    }
}

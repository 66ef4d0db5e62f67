using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal static class Memberships
{
    public static DateTimeOffset? Expiry(Transaction db, string profileId) =>
        db.First($"select expires from memberships where profile_id = {profileId}", row => row.TimeOrNull(0));

    public static bool IsVip(Transaction db, string profileId, DateTimeOffset now) => Expiry(db, profileId) > now;

    /// <summary>
    /// Extends a membership. If the player was no member before, friends are told; a renewal
    /// begins exactly at the end of the old time and is no news.
    /// </summary>
    public static void Grant(IChange change, string profileId, TimeSpan time, DateTimeOffset from)
    {
        var wasMember = Expiry(change.Db, profileId) >= from;
        Extend(change.Db, profileId, time, from);
        if (wasMember)
            return;

        var news = new JObject { ["profileId"] = profileId, ["lastTierExpiry"] = (from + time).UtcDateTime };
        foreach (var friend in Friendships.FriendsOf(change.Db, profileId))
            change.Notify(friend, PresenceNews.FriendBecomesVip, news);
    }

    /// <summary>Adds time to a membership, or starts one if none is running. None lasts longer than a hundred years.</summary>
    public static void Extend(Transaction db, string profileId, TimeSpan time, DateTimeOffset now)
    {
        var (start, latest) = (Expiry(db, profileId) is { } running && running > now ? running : now, now.AddYears(100));
        db.Execute($"insert or replace into memberships values ({profileId}, {start + (time < latest - start ? time : latest - start)})");
    }
}

using LocalBackend.Core;

namespace LocalBackend.Shops;

internal static class Memberships
{
    public static DateTimeOffset? Expiry(Transaction db, string profileId) =>
        db.First($"select expires from memberships where profile_id = {profileId}", row => row.TimeOrNull(0));

    public static bool IsVip(Transaction db, string profileId, DateTimeOffset now) => Expiry(db, profileId) > now;

    /// <summary>Adds to what is left of a running membership.</summary>
    public static void Extend(Transaction db, string profileId, TimeSpan time, DateTimeOffset now)
    {
        var start = Expiry(db, profileId) is { } running && running > now ? running : now;
        db.Execute($"insert or replace into memberships values ({profileId}, {start + time})");
    }
}

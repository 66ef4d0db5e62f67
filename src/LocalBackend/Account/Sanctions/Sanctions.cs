using LocalBackend.Core;
using LocalBackend.Creations;

namespace LocalBackend.Account;

internal sealed record Sanction(string Type, int MinutesRemaining, bool IsProcessed)
{
    /// <summary>Whether the sanction is only a message, which the player sees once.</summary>
    public bool IsAlert => IsAlertType(Type);

    public bool Locks => Type.StartsWith("lock", StringComparison.Ordinal);

    public static bool IsAlertType(string type) => type is "firstwarning" or "helpline";
}

internal static class Sanctions
{
    public const string Permanent = "lockpermanent";

    public static Sanction? Find(Transaction db, string profileId, DateTimeOffset now) => db.First(
        $"select type, until, processed from sanctions where profile_id = {profileId} and until > {now}",
        row => new Sanction(row.GetString(0), MinutesUntil(row.Time(1), now), row.GetBoolean(2)));

    public static bool IsLocked(Transaction db, string profileId, DateTimeOffset now) => Find(db, profileId, now) is { Locks: true };

    /// <summary>The ids of all locked players.</summary>
    public static List<string> Locked(Transaction db) => db.All($"select id from locked_profiles", row => row.GetString(0));

    /// <summary>The new sanctions of which nobody has been told, and those that were lifted, without a type. From now on they count as told.</summary>
    public static List<(string ProfileId, string? Type, int Minutes)> TakeUntold(Transaction db, DateTimeOffset now)
    {
        var untold = db.All(
            $"select profile_id, iif(until > {now}, type, null), until from sanctions where told = 0",
            row => (row.GetString(0), row.TextOrNull(1), Math.Max(MinutesUntil(row.Time(2), now), 0)));
        if (untold.Count > 0)
            db.Execute($"update sanctions set told = 1");
        return untold;
    }

    /// <summary>
    /// Replaces the present sanction. But a warning or a hint at the helpline does not replace a mute or a lock. A lock also hides from others what the
    /// player has made and written.
    /// </summary>
    public static void Impose(Transaction db, string profileId, string type, DateTimeOffset now, TimeSpan time)
    {
        if (Sanction.IsAlertType(type) && Find(db, profileId, now) is { IsAlert: false })
            return;

        db.Execute($"insert or replace into sanctions (profile_id, type, until) values ({profileId}, {type}, {now + time})");
        if (IsLocked(db, profileId, now))
            CreationStore.ForgetAddressesOf(db, profileId);
    }

    public static void Lift(Transaction db, string profileId, DateTimeOffset now) =>
        db.Execute($"update sanctions set until = {now}, told = 0 where profile_id = {profileId} and until > {now}");

    public static void MarkProcessed(Transaction db, string profileId) =>
        db.Execute($"update sanctions set processed = 1 where profile_id = {profileId}");

    public static int MinutesUntil(DateTimeOffset time, DateTimeOffset now) =>
        (int)Math.Min(Math.Ceiling((time - now).TotalMinutes), int.MaxValue);
}

using LocalBackend.Core;
using LocalBackend.Net;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using Zephra.Core;

namespace LocalBackend.Account;

internal static class Profiles
{
    public static Profile? Find(Transaction db, string id) => db.First(
        $"select id, login_id, name, culture, created, changed from profiles where id = {id}", Read);

    public static Profile Get(Transaction db, string id) => Find(db, id) ?? throw Refusal.NotFound("profileNotFound");

    /// <summary>Whether the account is open. It is not if it was deleted or is locked for ever.</summary>
    public static bool CanSignIn(Transaction db, string id, DateTimeOffset now) =>
        Find(db, id) is { } profile && Logins.Find(db, profile.LoginId) is { State: Login.Active } && Sanctions.Find(db, id, now)?.Type != Sanctions.Permanent;

    /// <summary>The profiles that exist, in the order of the ids. Unknown ids are left out.</summary>
    public static IEnumerable<Profile> Known(Transaction db, IEnumerable<string> ids) => ids.Distinct().Select(id => Find(db, id)).OfType<Profile>();

    public static List<Profile> OfLogin(Transaction db, string loginId) => db.All(
        $"select id, login_id, name, culture, created, changed from profiles where login_id = {loginId} order by created", Read);

    /// <summary>The players of all countries whose names begin so, and behind them the residents.</summary>
    /// <param name="db">The database with the profiles.</param>
    /// <param name="region">The country whose residents are meant. Those of the others have the same names.</param>
    /// <param name="start">How the names begin.</param>
    public static List<Profile> StartingWith(Transaction db, string region, string start)
    {
        var names = NameSpelling.Of(start.Trim()).Replace("\\", "\\\\").Replace("%", "\\%").Replace("_", "\\_") + "%";
        return db.All($"""
            select profiles.id, login_id, profiles.name, profiles.culture, profiles.created, changed
            from profiles join logins on logins.id = login_id left join residents on profile_id = profiles.id
            where spelled(profiles.name) like {names} escape '\' and state = {Login.Active}
                and (residents.culture is null or residents.culture = {Cultures.OfRegion(region)})
            order by profile_id is not null, spelled(profiles.name), profiles.created
            """, Read);
    }

    public static Profile Create(Transaction db, string loginId, string name, string culture, DateTimeOffset now)
    {
        var profile = new Profile(Ids.New(), loginId, name, culture, now, now);
        db.Execute($"insert into profiles values ({profile.Id}, {loginId}, {name}, {culture}, {now}, {now})");

        // All present players get the achievement for early players.
        db.Execute($"insert into achievements (profile_id, id, achieved) values ({profile.Id}, 'PlayedBeta', {now})");
        return profile;
    }

    public static void Rename(Transaction db, string id, string name, DateTimeOffset now) =>
        db.Execute($"update profiles set name = {name}, changed = {now} where id = {id}");

    public static void RememberGame(Transaction db, string id, string gameId, DateTimeOffset now) =>
        db.Execute($"insert or replace into game_logins values ({id}, {gameId}, {now})");

    /// <summary>When the player was last in any game; null if that has never happened.</summary>
    public static DateTimeOffset? LastSeen(Transaction db, string id) => db.All($"select time from game_logins where profile_id = {id}", row => row.Time(0)) switch
    {
        [] => null,
        var times => times.Max(),
    };

    /// <summary>
    /// The games in which a player was last seen or has an avatar, the latest at the end. Clients look there for the profile, which others need to block the
    /// player. The times are left out because anybody may ask, and they would reveal who is online.
    /// </summary>
    public static JArray LatestLogins(Transaction db, string id) => new(db.All(
        $"""
        select game_id from (
            select game_id, time from game_logins where profile_id = {id}
            union all select game_id, 0 from attributes where profile_id = {id})
        group by game_id order by max(time)
        """,
        row => new JObject { ["game"] = row.GetString(0) }));

    private static Profile Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.Time(4), row.Time(5));
}

using LocalBackend.Core;
using LocalBackend.Rewards;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// The players who belong to the town and make it lively for whoever is alone. Nobody can sign in as one. Each country that somebody
/// plays from has its own, who speak its language.
/// </summary>
internal sealed class Residents
{
    private const int FameOfALevelEachDay = 20;

    private readonly Backend backend;
    private readonly JObject[] seed;
    private readonly ResidentWorks works;
    private readonly Lock moving = new();
    private int lastDay;

    public Residents(Backend backend)
    {
        this.backend = backend;
        seed = backend.Settings.HasResidents ? [.. backend.Content.Json("seed/residents.json", new JArray()).Cast<JObject>()] : [];
        works = new ResidentWorks(backend);
    }

    public static bool Includes(Transaction db, string profileId) => db.Number($"select count(*) from residents where profile_id = {profileId}") > 0;

    public static List<string> Ids(Transaction db) => db.All($"select profile_id from residents", row => row.GetString(0));

    /// <summary>Each country has its own, who bear the same names. A player takes all of a name for the one of his country.</summary>
    /// <returns>That one's id for the id of each.</returns>
    public static Dictionary<string, string> KnownTo(Transaction db, string profileId) => db.All(
        $"""
        select every.profile_id, own.profile_id from residents every join residents own on own.name = every.name
        where own.culture = (select culture from profiles where id = {profileId})
        """,
        row => (row.GetString(0), row.GetString(1))).ToDictionary();

    /// <summary>When they moved in; null where there are none.</summary>
    /// <param name="db">Where they live.</param>
    /// <param name="culture">Null for the first of all.</param>
    public static DateTimeOffset? FirstDay(Transaction db, string? culture = null) => db.All(
        $"select created from profiles join residents on profile_id = id where residents.culture = coalesce({culture}, residents.culture) order by created limit 1",
        row => Period.Day(row.Time(0)).Start) switch
    {
        [var day] => day,
        _ => null,
    };

    /// <summary>The first is 1; 0 where there are none.</summary>
    public static int DayOfTown(Transaction db, DateTimeOffset now) => FirstDay(db) is { } first ? (now - first).Days + 1 : 0;

    /// <summary>Those who live where a player does.</summary>
    public IReadOnlyList<Resident> NeighboursOf(Transaction db, string profileId)
    {
        var ids = IdsIn(db, Profiles.Get(db, profileId).Culture);
        return [.. seed.Where(entry => ids.ContainsKey((string)entry["name"]!)).Select(entry => Read(entry, ids[(string)entry["name"]!]))];
    }

    /// <summary>
    /// Also brings those who lived there before what the seed has gained since. Each resident and each work is a change of its own, so that
    /// nobody has to wait for all of them.
    /// </summary>
    public void SettleIn(string region)
    {
        if (seed.Length == 0)
            return;

        lock (moving)
        {
            try
            {
                var culture = Cultures.OfRegion(region);
                var ids = backend.Database.Run(db => IdsIn(db, culture));
                foreach (var entry in seed.Where(entry => !ids.ContainsKey((string)entry["name"]!)))
                    ids[(string)entry["name"]!] = backend.Database.Run(db => MoveIn(db, entry, region, culture));
                works.Exhibit(culture, ids, seed);
            }
            catch (SqliteException problem)
            {
                // What did not find room on the disk comes on the next day.
                backend.Faults.Report("The residents", problem);
            }
        }
    }

    /// <summary>May be called before every request: each day has works of its own, and their makers have friends who want to see them.</summary>
    public void KeepUp()
    {
        var today = backend.Clock.Today.Number;
        if (seed.Length > 0 && Interlocked.Exchange(ref lastDay, today) != today)
            backend.Database.Run(db => db.All($"select distinct substr(login_name, 1, 2) from logins", row => row.GetString(0))).FindAll(Cultures.IsOffered).ForEach(SettleIn);
    }

    /// <summary>Earns them the fame of the days since the given one, more for those of a high level.</summary>
    public static void EarnFame(Transaction db, long firstDay, long today)
    {
        for (var day = firstDay; day <= today; day++)
            db.Execute($"insert or ignore into daily_fame select profile_id, {day}, level * {FameOfALevelEachDay} from residents");
    }

    private static Dictionary<string, string> IdsIn(Transaction db, string culture) => db.All(
        $"select name, profile_id from residents where culture = {culture}", row => (row.GetString(0), row.GetString(1))).ToDictionary();

    private static Resident Read(JObject entry, string profileId) => new(
        profileId, (string)entry["name"]!, (int)entry["level"]!, (double)entry["quiz"]!["right"]!, (double)entry["quiz"]!["seconds"]!,
        [.. entry["likes"]!.Values<string>().OfType<string>()]);

    private string MoveIn(Transaction db, JObject entry, string region, string culture)
    {
        var (name, level, now) = ((string)entry["name"]!, (int)entry["level"]!, backend.Clock.Now);

        // A player may have had the name first.
        var loginName = NameRules.IsFree(db, region, name) ? name : "town " + name;
        var login = Logins.Create(db, Logins.FullName(region, loginName), Passwords.MatchingNone(), isGuest: false, now);
        var profile = Profiles.Create(db, login.Id, name, culture, now);
        Profiles.RememberGame(db, profile.Id, backend.Settings.GameId, now);
        db.Execute($"insert into residents values ({profile.Id}, {culture}, {name}, {level})");

        var levels = backend.Content.Json("seed/levels.json", new JArray(0)).Values<long>().ToArray();
        var reached = levels[Math.Min(level, levels.Length) - 1];
        var next = levels[Math.Min(level, levels.Length - 1)];
        db.Execute($"insert into experience values ({profile.Id}, {reached + (next - reached) / 3})");
        return profile.Id;
    }
}

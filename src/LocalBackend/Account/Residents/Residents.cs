using LocalBackend.Core;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// The characters who live in the town, so that players are not alone there. Nobody can sign in as one of them. Each country from which somebody
/// plays has its own copies, who speak its language.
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

    /// <summary>The day on which the residents moved in; null if there are none.</summary>
    /// <param name="db">The database with the residents.</param>
    /// <param name="culture">The country; null for the one where they moved in first.</param>
    public static DateTimeOffset? FirstDay(Transaction db, string? culture = null) => db.All(
        $"select created from profiles join residents on profile_id = id where residents.culture = coalesce({culture}, residents.culture) order by created limit 1",
        row => Period.Day(row.Time(0)).Start) switch
    {
        [var day] => day,
        _ => null,
    };

    /// <summary>Number of days since the first residents moved in, counting from 1; 0 if there are none.</summary>
    public static int DayOfTown(Transaction db, DateTimeOffset now) => FirstDay(db) is { } first ? (now - first).Days + 1 : 0;

    /// <summary>The residents of a player's country, without those whom he has blocked.</summary>
    public IReadOnlyList<Resident> NeighboursOf(Transaction db, string profileId)
    {
        var shunned = Friendships.ShunnedBy(db, profileId);
        var ids = IdsIn(db, Profiles.Get(db, profileId).Culture).Where(resident => !shunned.Contains(resident.Value)).ToDictionary();
        return [.. seed.Where(entry => ids.ContainsKey((string)entry["name"]!)).Select(entry => Read(entry, ids[(string)entry["name"]!]))];
    }

    /// <summary>
    /// Adds the residents of a country, and everything that the seed has gained since they moved in. Each resident and each work has a transaction of
    /// its own, so that others need not wait for all of them.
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
                // If the disk is full, the rest is added on the next day.
                backend.Faults.Report("The residents", problem);
            }
        }
    }

    /// <summary>
    /// Adds the day's new works in all countries with players. It may be called before every request, because it acts only once a day.
    /// </summary>
    public void KeepUp()
    {
        var today = backend.Clock.Today.Number;
        if (seed.Length > 0 && Interlocked.Exchange(ref lastDay, today) != today)
            backend.Database.Run(db => db.All($"select distinct substr(login_name, 1, 2) from logins", row => row.GetString(0))).FindAll(Cultures.IsOffered).ForEach(SettleIn);
    }

    /// <summary>Gives residents their daily fame from the first to the last of these days. Those with a higher level get more.</summary>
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

        // A player may already have the resident's name.
        var loginName = NameRules.IsFreeIn(db, region, name) ? name : "town " + name;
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

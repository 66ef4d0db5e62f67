using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Quests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>The outfits, statuses and works of the residents, from the folders of <c>seed/creations</c>.</summary>
internal sealed class ResidentWorks(Backend backend)
{
    private const string Folder = "seed/creations";
    private const string Status = "status";
    private const string StatusList = "statuses";
    private const string Home = "MyHome";

    private static readonly (string File, string Type)[] Kinds = [("looks", "Looks"), ("pages", "ArtBooks"), ("movies", "Movies"), ("homes", Home), (StatusList, StatusPosts.Type)];

    /// <summary>Time between older works, so that lists contain both new and old ones.</summary>
    private static readonly TimeSpan BetweenWorks = TimeSpan.FromHours(11);

    private readonly Festivals festivals = new(backend.Content);

    /// <summary>All works that can take part in a competition.</summary>
    public static IEnumerable<JToken> ToEnter(ContentFiles content) => ((string[])["looks", "pages", "movies"]).SelectMany(file => content.Json($"{Folder}/{file}.json", new JArray()));

    /// <summary>Chooses the text in a culture's language, or else the English one.</summary>
    public static string In(string culture, JToken texts) => (string?)(texts[Language(culture)] ?? texts["en"]) ?? "";

    /// <summary>Publishes all works that are due and not yet published, the oldest first.</summary>
    public void Exhibit(string culture, IReadOnlyDictionary<string, string> residents, IEnumerable<JObject> seed)
    {
        var now = backend.Clock.Now;
        var (shown, firstDay) = backend.Database.Run(db =>
            (db.All($"select work from resident_works where culture = {culture}", row => row.GetString(0)).ToHashSet(), Residents.FirstDay(db, culture)!.Value));
        foreach (var entry in seed.Where(entry => !shown.Contains((string)entry["name"]!)))
            backend.Database.Run(db => Introduce(db, culture, residents, entry));

        var due = Kinds.SelectMany(kind => WorksIn(kind.File, firstDay)
            .Select(work => (kind.Type, work.Seed, work.Time))).Where(work => work.Time <= now && !shown.Contains((string)work.Seed["id"]!));
        foreach (var (type, work, time) in due.OrderBy(work => work.Time).ToList())
            Change.Run(backend, change => Publish(change, culture, residents, type, work, time));
    }

    /// <summary>
    /// All works with the time of their publication, which may lie in the future. Works without a day count as older than the town; the first one in
    /// the file is the newest of them.
    /// </summary>
    private IEnumerable<(JObject Seed, DateTimeOffset Time)> WorksIn(string file, DateTimeOffset firstDay)
    {
        var older = 0;
        foreach (var work in backend.Content.Json($"{Folder}/{file}.json", new JArray()).Cast<JObject>())
        {
            if (work["festival"] is { } festival)
            {
                if (festivals.Latest((string)festival!, backend.Clock.Now) is { } days && days.End > firstDay)
                    yield return (work, days.Start.AddDays((int)work["day"]! - 1));
            }
            else
            {
                yield return (work, work["day"] is { } day ? firstDay.AddDays((int)day - 1) : firstDay - ++older * BetweenWorks);
            }
        }
    }

    private static string Language(string culture) => culture[..2];

    private void Introduce(Transaction db, string culture, IReadOnlyDictionary<string, string> residents, JObject entry)
    {
        var name = (string)entry["name"]!;
        if (PackedCreation.Find(backend.Content, $"{Folder}/avatars/{name}") is not { } avatar)
            return;

        var (owner, now) = (residents[name], backend.Clock.Now);
        var attributes = new JObject { ["Gender"] = ((string)entry["outfit"]!).StartsWith("boy", StringComparison.Ordinal) ? "Boy" : "Girl" };
        if (PackedCreation.Find(backend.Content, $"{Folder}/{Status}") is { } status)
        {
            var text = In(culture, entry["status"]!);
            attributes["WAYD"] = status.Unpack(db, residents, owner, StatusPosts.Type, text, [text], Language(culture), now).Id;
        }

        var look = avatar.Unpack(db, residents, owner, CreationStore.Avatar, null, null, Language(culture), now);
        db.Execute($"""
            insert into attributes (profile_id, game_id, avatar_id, additional_data)
            values ({owner}, {backend.Settings.GameId}, {look.Id}, {attributes.ToString(Formatting.None)})
            """);
        db.Execute($"insert into resident_works values ({culture}, {name})");
    }

    private void Publish(IChange change, string culture, IReadOnlyDictionary<string, string> residents, string type, JObject work, DateTimeOffset time)
    {
        var (db, id) = (change.Db, (string)work["id"]!);
        if (PackedCreation.Find(backend.Content, type == StatusPosts.Type ? $"{Folder}/{Status}" : $"{Folder}/{id}") is not { } packed
            || db.Execute($"insert or ignore into resident_works values ({culture}, {id})") == 0)
        {
            // A backend that has just been stopped may still have been at it.
            return;
        }

        var maker = (string)work["maker"]!;
        var words = (type == StatusPosts.Type ? [work["title"]!] : work["words"] as JArray)?.Select(text => In(culture, text)).ToArray();
        var creation = packed.Unpack(db, residents, residents[maker], type, In(culture, work["title"]!), words, Language(culture), time);
        CreationStore.TryPublish(db, creation, time);
        if (AttributeOf(type) is { } attribute)
            db.Execute($"update attributes set additional_data = json_set(additional_data, {attribute}, {creation.Id}) where profile_id = {creation.Owner}");

        foreach (var lover in residents.Where(resident => resident.Key != maker).Take((int?)work["loves"] ?? 0))
        {
            db.Execute($"insert into reactions values ({creation.Id}, {lover.Value}, {"loveit"}, {time})");
            db.Execute($"insert into views values ({creation.Id}, {lover.Value})");
        }

        foreach (var comment in work["comments"] ?? new JArray())
            Comments.Add(db, new CommentThread(CommentThread.OfCreation, creation.Id), residents[(string)comment["by"]!], In(culture, comment["text"]!), time);
        CreationNews.Announce(change, creation);
    }

    /// <summary>The attribute in which a player's profile names the current work of this type; null if the type has none.</summary>
    private static string? AttributeOf(string type) => type switch
    {
        Home => "$.DefaultMyHome",
        StatusPosts.Type => "$.WAYD",
        _ => null,
    };
}

using LocalBackend.Core;
using LocalBackend.Creations;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>What the residents wear, say and have made, from the folders of <c>seed/creations</c>.</summary>
internal sealed class ResidentWorks(Backend backend)
{
    private const string Folder = "seed/creations";
    private const string Status = "status";
    private const string Home = "MyHome";

    private static readonly (string File, string Type)[] Kinds = [("looks", "Looks"), ("pages", "ArtBooks"), ("movies", "Movies"), ("homes", Home)];

    /// <summary>So that lists show old and new ones.</summary>
    private static readonly TimeSpan BetweenWorks = TimeSpan.FromHours(11);

    public void Exhibit(Transaction db, string culture, IReadOnlyDictionary<string, string> residents, IEnumerable<JObject> seed)
    {
        var shown = db.All($"select work from resident_works where culture = {culture}", row => row.GetString(0)).ToHashSet();
        foreach (var entry in seed)
            Introduce(db, culture, residents, entry, shown);

        foreach (var (file, type) in Kinds)
        {
            // The first is the newest.
            foreach (var (place, work) in backend.Content.Json($"{Folder}/{file}.json", new JArray()).Cast<JObject>().Index().Reverse())
            {
                if (!shown.Contains((string)work["id"]!))
                    Publish(db, culture, residents, type, work, backend.Clock.Now - place * BetweenWorks);
            }
        }
    }

    /// <summary>The text for a culture out of one for each language.</summary>
    private static string In(string culture, JToken texts) => (string?)(texts[Language(culture)] ?? texts["en"]) ?? "";

    private static string Language(string culture) => culture[..2];

    private void Introduce(Transaction db, string culture, IReadOnlyDictionary<string, string> residents, JObject entry, HashSet<string> shown)
    {
        var name = (string)entry["name"]!;
        if (shown.Contains(name) || PackedCreation.Find(backend.Content, $"{Folder}/avatars/{name}") is not { } avatar)
            return;

        var (owner, now) = (residents[name], backend.Clock.Now);
        var attributes = new JObject { ["Gender"] = ((string)entry["outfit"]!).StartsWith("boy", StringComparison.Ordinal) ? "Boy" : "Girl" };
        if (PackedCreation.Find(backend.Content, $"{Folder}/{Status}") is { } status)
        {
            var text = In(culture, entry["status"]!);
            attributes["WAYD"] = status.Unpack(db, residents, owner, StatusPosts.Type, text, [text], Language(culture), now).Id;
        }

        var look = avatar.Unpack(db, residents, owner, CreationStore.Avatar, null, null, Language(culture), now);
        db.Execute($"insert into attributes values ({owner}, {backend.Settings.GameId}, {look.Id}, {attributes.ToString(Formatting.None)})");
        db.Execute($"insert into resident_works values ({culture}, {name})");
    }

    private void Publish(Transaction db, string culture, IReadOnlyDictionary<string, string> residents, string type, JObject work, DateTimeOffset time)
    {
        var id = (string)work["id"]!;
        if (PackedCreation.Find(backend.Content, $"{Folder}/{id}") is not { } packed)
            return;

        var maker = (string)work["maker"]!;
        var words = (work["words"] as JArray)?.Select(text => In(culture, text)).ToArray();
        var creation = packed.Unpack(db, residents, residents[maker], type, In(culture, work["title"]!), words, Language(culture), time);
        CreationStore.TryPublish(db, creation, time);
        db.Execute($"insert into resident_works values ({culture}, {id})");
        if (type == Home)
            db.Execute($"update attributes set additional_data = json_set(additional_data, '$.DefaultMyHome', {creation.Id}) where profile_id = {creation.Owner}");

        foreach (var lover in residents.Where(resident => resident.Key != maker).Take((int?)work["loves"] ?? 0))
        {
            db.Execute($"insert into reactions values ({creation.Id}, {lover.Value}, {"loveit"}, {time})");
            db.Execute($"insert into views values ({creation.Id}, {lover.Value})");
        }

        foreach (var comment in work["comments"] ?? new JArray())
            Comments.Add(db, new CommentThread(CommentThread.OfCreation, creation.Id), residents[(string)comment["by"]!], In(culture, comment["text"]!), time);
    }
}

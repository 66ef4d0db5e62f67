using Newtonsoft.Json.Linq;

namespace Residents;

/// <summary>What the lists say of looks, pages, movies and homes.</summary>
internal sealed class WorkList
{
    /// <param name="lists">The folder of the lists.</param>
    /// <param name="wanted">The ids of the works; none for all.</param>
    public WorkList(string lists, string[] wanted) =>
        Works =
        [
            .. new[] { "looks", "pages", "movies", "homes" }.SelectMany(list => JArray.Parse(File.ReadAllText(Path.Combine(lists, list + ".json")))).Cast<JObject>()
                .Where(work => wanted.Length == 0 || wanted.Contains((string)work["id"]!)),
        ];

    public IReadOnlyList<JObject> Works { get; }

    /// <summary>The names of those who make them or stand in them.</summary>
    public IEnumerable<string> People => Works.Select(work => (string)work["maker"]!).Concat(Avatars.Select(avatar => (string)avatar["avatar"]!));

    private IEnumerable<JObject> Avatars => Works.SelectMany(work => work.Descendants()).OfType<JObject>().Where(thing => thing["avatar"] is not null);

    /// <summary>The ids of all that the maker needs.</summary>
    public static IEnumerable<string> ThingsIn(JObject work) => work.Descendants().OfType<JProperty>()
        .Where(property => property.Name is "clothes" or "backdrop" or "background" or "mood" or "emote" or "carries" or "item" or "skin" or "hat" or "prop" or "song")
        .SelectMany(property => property.Value is JArray several ? several.Values<string>() : [(string?)property.Value])
        .Select(thing => thing!.Split(' ')[0]).Append("text_title");

    /// <param name="profileIds">By the names of the residents, as is the next one.</param>
    /// <param name="skins">An avatar takes its skin from the inventory of its player.</param>
    public void Introduce(IReadOnlyDictionary<string, string> profileIds, IReadOnlyDictionary<string, string> skins)
    {
        foreach (var work in Works)
            work["skin"] = skins[(string)work["maker"]!];
        foreach (var avatar in Avatars.ToList())
            avatar["profile"] = profileIds[(string)avatar["avatar"]!];
    }
}

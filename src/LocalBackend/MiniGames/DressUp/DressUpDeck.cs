using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Chooses themes and garments for all contests.</summary>
/// <param name="content">The content pack.</param>
/// <param name="catalogue">The shops' items, which include the garments.</param>
/// <param name="used">Text keys of the themes that were used before the backend was started, in the order of their last use.</param>
internal sealed class DressUpDeck(ContentFiles content, Catalogue catalogue, List<string> used)
{
    private const string ForAll = "garment";
    private const int Dealt = 25;
    private const int MostFitting = 12;

    private readonly CardStack<DressUpTheme> themes = new(
        [
            .. content.Json("seed/dressup.json", new JArray()).Select(entry => new DressUpTheme(
                "DRESSUP_" + ((string)entry["id"]!).ToUpperInvariant(), entry["fits"]!.Values<string>().OfType<string>().ToHashSet())),
        ],
        theme => theme.Key,
        used);

    private readonly Item[] garments = [.. catalogue.Items.Where(item => item.Tags.Any(tag => tag.Name == ForAll))];

    public bool IsEmpty => themes.IsEmpty;

    public Item Find(string id) => catalogue.Item(id)!;

    public DressUpTheme DrawTheme() => themes.Draw();

    public void Store(Transaction db, DressUpTheme theme) => themes.Store(db, theme);

    /// <summary>Chooses garments of all kinds. About half of them fit the theme; the others are there for fun.</summary>
    /// <param name="theme">Theme of the round.</param>
    /// <param name="gender">"girl" or "boy".</param>
    /// <param name="seen">Ids of garments that the player was already offered. They are chosen only if there are too few others.</param>
    /// <param name="random">The source of chance.</param>
    public IReadOnlyList<Item> Deal(DressUpTheme theme, string gender, IReadOnlySet<string> seen, Random random)
    {
        var suiting = Shuffled(garments.Where(item => item.Tags.Any(tag => tag.Name == gender)), random).OrderBy(item => seen.Contains(item.Id)).ToArray();
        var fitting = suiting.Where(item => theme.Fitting.Contains(item.Id)).Take(MostFitting).ToArray();
        var others = suiting.Except(fitting)
            .GroupBy(item => item.Type)
            .SelectMany(kind => kind.Index())
            .OrderBy(entry => seen.Contains(entry.Item.Id)).ThenBy(entry => entry.Index)
            .Select(entry => entry.Item);
        return Shuffled([.. fitting, .. others.Take(Dealt - fitting.Length)], random);
    }

    private static T[] Shuffled<T>(IEnumerable<T> all, Random random)
    {
        var shuffled = all.ToArray();
        random.Shuffle(shuffled);
        return shuffled;
    }
}

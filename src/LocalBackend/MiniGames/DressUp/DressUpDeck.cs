using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Chooses themes and garments for all contests. A theme comes again only after all others.</summary>
internal sealed class DressUpDeck(ContentFiles content, Catalogue catalogue)
{
    private const string ForAll = "garment";
    private const int Dealt = 25;
    private const int MostFitting = 12;

    private readonly Lock gate = new();
    private readonly Queue<DressUpTheme> stack = [];
    private readonly DressUpTheme[] themes =
    [
        .. content.Json("seed/dressup.json", new JArray()).Select(entry => new DressUpTheme(
            "DRESSUP_" + ((string)entry["id"]!).ToUpperInvariant(), entry["fits"]!.Values<string>().OfType<string>().ToHashSet())),
    ];

    private readonly Item[] garments = [.. catalogue.Items.Where(item => item.Tags.Any(tag => tag.Name == ForAll))];

    public bool IsEmpty => themes.Length == 0;

    public Item Find(string id) => catalogue.Item(id)!;

    public DressUpTheme DrawTheme()
    {
        lock (gate)
        {
            if (stack.Count == 0)
                Array.ForEach(Shuffled(themes, Random.Shared), stack.Enqueue);
            return stack.Dequeue();
        }
    }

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

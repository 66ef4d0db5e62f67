/*
 * Parses the JSON files of the seed and checks them against each other, stopping at the first
 * mistake with an exception. The constructor only parses; Check does the rest, and its order
 * matters, because names have to be defined before they are looked up. The forms come first, then
 * the texts of the seasons, and after them prices and quests. On the way, badges, daily goals and
 * news are entered in the names object that the caller passed in.
 */
using ContentPacker.Seasons;
using Vyx2.Rewards;

namespace ContentPacker.Seeds;

/// <summary>The files with which the local backend starts. Mistakes in them are refused when the content is built.</summary>
internal sealed class Seed
{
    private const string Folder = "seed";
    private const string Badges = "config/Rewards/AchievementModelsProvider.json";

    private readonly string contentFolder;
    private readonly ContentNames names;
    private readonly Dictionary<string, SourceValue> files;

    /// <param name="contentFolder">The folder of all content.</param>
    /// <param name="names">Gets the names that the seed defines.</param>
    /// <param name="changed">A file that takes the place of the one at its path. It is checked first.</param>
    public Seed(string contentFolder, ContentNames names, ContentFile? changed = null)
    {
        (this.contentFolder, this.names) = (contentFolder, names);
        // The file on disk with the same path is left out, or ToDictionary would throw on the
        // duplicate key. Without a changed file, OfType drops the null.
        files = ContentFile.ReadAll(contentFolder, Folder, ".json").Where(file => file.Path != changed?.Path).Prepend(changed).OfType<ContentFile>()
            .ToDictionary(file => file.Path, SourceValue.Parse);
    }

    private IEnumerable<(string Name, SourceValue File)> Seasons =>
        FilesIn("seasons").Select(file => (Path.GetFileNameWithoutExtension(file.Key), file.Value));

    private IEnumerable<SourceValue> Items =>
        FilesIn("items").Select(file => file.Value).Concat(Seasons.Select(season => season.File.Need("items"))).SelectMany(list => list.Items);

    public void Check()
    {
        DefineBadges(Read(Badges).Need("fields").Need("achievementModels"));
        var forms = new SeedForms(contentFolder, names);
        // The forms are keyed by the path below the seed, so "seed/items/a.json" is checked as
        // "items/a.json".
        foreach (var (path, value) in files)
            forms.Check(path[(Folder.Length + 1)..], value);
        forms.CheckNames();

        foreach (var (name, season) in Seasons)
        {
            foreach (var (text, place) in new TalkTexts(name, season).All)
                names["text"].Need(text, place);
        }

        CheckPrices();
        CheckQuests();
        DefineNews();
    }

    /// <summary>What has no price is free, but only some shops have such things. In the others the price was forgotten.</summary>
    private void CheckPrices()
    {
        // Shops for newcomers are left out as well as those that give things away, so a sale there
        // passes without a price.
        var shops = Read("seed/shops.json").Items.Where(shop => shop["forNewcomers"] is null && shop["givesAway"] is null).Select(shop => shop.Need("lookUpId").Text).ToHashSet();
        foreach (var sale in Items.SelectMany(item => item["sold"]?.Items ?? []))
        {
            var price = sale["soft"] ?? sale["hard"] ?? sale["pompoms"];
            if (price is null && shops.Contains(sale.Need("shop").Text))
                throw sale.Slip("There is no price, such as \"soft\": 45. Only shops with \"givesAway\" have things for nothing.");
            // An equal price is refused too: 45 before and 45 now fails, 46 before passes. Without
            // a price the comparison with null is false, so nothing is thrown.
            if (sale["was"] is { } was && was.Whole <= price?.Whole)
                throw was.Slip($"The earlier price is not above {price.Whole}.");
        }
    }

    /// <summary>A badge needs an entry in the settings as well as a key in the code.</summary>
    private void DefineBadges(SourceValue badges)
    {
        var keys = Enum.GetNames<AchievementKey>();
        foreach (var (name, badge) in badges.Entries)
            names.Define("badge", keys.Contains(name) ? name : throw badge.Slip($"{nameof(AchievementKey)}.cs has no {name}."), badge);
        foreach (var key in keys)
            badges.Need(key);
        // Names with the same number parse to equal enum values and so fall into one group.
        if (keys.GroupBy(Enum.Parse<AchievementKey>).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw badges.Need(twice.First()).Slip($"{nameof(AchievementKey)}.cs gives {string.Join(" and ", twice)} the same number.");
    }

    private void CheckQuests()
    {
        var possible = new PossibleQuests(Read, Items, ContentFile.ReadAll(contentFolder, "rooms", ".json").Select(SourceValue.Parse));
        foreach (var (type, quests) in Read("seed/quests.json").Entries)
        {
            var isDaily = type.EndsWith("DailyQuest", StringComparison.Ordinal);
            foreach (var quest in quests.Items)
                possible.Check(quest, isDaily);
            if (isDaily)
                DefineGoals(quests);
        }

        // Quests of a season never count as daily, whatever they are called.
        foreach (var quest in Seasons.SelectMany(season => season.File.Need("quests").Items))
            possible.Check(quest, isDaily: false);
        CheckOrder();
    }

    private void CheckOrder()
    {
        // Takes objects at any depth of any file, so parts count too. An id may occur only once
        // among them, because ToDictionary throws on a second.
        var before = files.Values.SelectMany(file => file.Maps).Where(quest => quest["id"] is not null && quest["after"] is not null)
            .ToDictionary(quest => quest.Need("id").Text, quest => quest.Need("after"));
        foreach (var (id, after) in before)
        {
            var earlier = after;
            // Follows the chain back until it ends or returns to the id. If A comes after B and B
            // after A, the walk from A reaches A in one step. The limit on steps is for a quest
            // that leads into a circle without being in it, which would otherwise never end; the
            // circle is reported from one of its own members.
            for (var steps = 0; steps < before.Count && earlier.Text != id && before.TryGetValue(earlier.Text, out var next); steps++)
                earlier = next;
            if (earlier.Text == id)
                throw after.Slip($"The quest \"{id}\" would come after itself.");
        }
    }

    /// <summary>The goals of the day are those quests that have no parts.</summary>
    private void DefineGoals(SourceValue quests)
    {
        foreach (var quest in quests.Items)
        {
            // Parts may have parts themselves, so this descends until it reaches quests without
            // any.
            if (quest["parts"] is { } parts)
                DefineGoals(parts);
            else
                names.Define("goal", quest.Need("id").Text, quest.Need("id"));
        }
    }

    private void DefineNews()
    {
        foreach (var festival in Read("seed/festivals.json").Items.Where(festival => festival["news"] is not null))
            names.Define("festival in the news", festival.Need("id").Text, festival.Need("id"));
        foreach (var (name, season) in Seasons)
        {
            if (season["news"] is { } news)
                names.Define("season in the news", name, news);
        }
    }

    /// <summary>
    /// The slash at the end keeps out folders whose names merely begin the same way.
    /// </summary>
    private IEnumerable<KeyValuePair<string, SourceValue>> FilesIn(string folder) => files.Where(file => file.Key.StartsWith($"{Folder}/{folder}/", StringComparison.Ordinal));

    /// <summary>
    /// Parsed files win over the disk, so every check sees the changed file. Paths outside the
    /// seed, such as that of the badges, are normally read from disk.
    /// </summary>
    private SourceValue Read(string path) => files.GetValueOrDefault(path) ?? SourceValue.Parse(ContentFile.Read(contentFolder, path));
}

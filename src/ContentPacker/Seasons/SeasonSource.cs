using ContentPacker.Avatars;
using ContentPacker.Rooms;

namespace ContentPacker.Seasons;

/// <summary>The file of a season, as far as its rooms and screens follow from it.</summary>
internal sealed class SeasonSource
{
    public const string Folder = "seed/seasons";

    /// <summary>Far above the ids that rooms give to their own props.</summary>
    private const int IdsOfAMonth = 10_000;

    private readonly SourceValue source;

    private SeasonSource(ContentFile file)
    {
        File = file;
        source = SourceValue.Parse(file).Only("months", "goals", "firstFind", "finds", "quests", "places", "talks", "items", "rooms", "news");
        Finds = source.Need("finds").Only("prop", "rooms");
        Months = [.. source.Need("months").Items.Select(month => month.Whole is >= 1 and <= 12 ? month.Whole : throw month.Slip("Months go from 1 to 12."))];
    }

    public ContentFile File { get; }

    /// <summary>The name of its files and folders, and of its switch in the remote configuration.</summary>
    public string Name => File.Key;

    /// <summary>The quest whose parts are the goals on the season's track.</summary>
    public string Goals => source.Need("goals").Text;

    /// <summary>The quest that remembers that its currency has been explained.</summary>
    public string FirstFind => source.Need("firstFind").Text;

    /// <summary>The prop that is its currency, and the rooms where it lies.</summary>
    public SourceValue Finds { get; }

    /// <summary>In the order of the story.</summary>
    public IReadOnlyList<SourceValue> RoomsWithFinds => Finds.Need("rooms").Items;

    public IEnumerable<SourceValue> Places => source.Need("places").Items.Where(place => place["at"] is not null);

    public IEnumerable<string> Speakers => source.Need("talks").Entries.SelectMany(talk => talk.Value.Items)
        .SelectMany(page => new[] { page["speaker"], page["shop"] }).OfType<SourceValue>().Select(speaker => speaker.Text).Distinct();

    /// <summary>No two seasons share a month, so the first one keeps their props apart.</summary>
    public int FirstPropId => Months[0] * IdsOfAMonth;

    private IReadOnlyList<int> Months { get; }

    public static IReadOnlyList<SeasonSource> ReadAll(string contentFolder)
    {
        var all = AvatarSources.Read(contentFolder, Folder, ".json").ConvertAll(file => new SeasonSource(file));
        var taken = new HashSet<int>();
        return all.Find(season => !season.Months.All(taken.Add)) is { } second ? throw second.source.Need("months").Slip("Another season has one of these months.") : all;
    }

    public IEnumerable<SourceValue> PropsIn(string room) => source["rooms"]?[room]?.Items ?? [];

    /// <summary>A slip in a room's name would go unseen.</summary>
    public void CheckRooms(Predicate<string> isRoom)
    {
        var named = Places.Select(place => place.Need("scene")).Concat(RoomsWithFinds).Select(name => (name.Text, Value: name))
            .Concat((source["rooms"]?.Entries ?? []).Select(entry => (entry.Name, entry.Value)))
            .Concat(source["news"] is { } news ? [(news.Text, news)] : []);
        foreach (var (name, value) in named)
        {
            if (!isRoom(name))
                throw value.Slip($"There is no room \"{name}\".");
        }
    }
}

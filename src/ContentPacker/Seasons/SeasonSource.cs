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
        source = SourceValue.Parse(file).Only("months", "goals", "firstFind", "finds", "quests", "places", "talks", "days", "items", "rooms", "news");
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
        .Concat(source["days"]?["pages"]?.Items ?? [])
        .SelectMany(page => new[] { page["speaker"], page["reply"], page["shop"] }).OfType<SourceValue>().Select(speaker => speaker.Text).Distinct();

    /// <summary>No two seasons share a month, so the first one keeps their props apart.</summary>
    public int FirstPropId => Months[0] * IdsOfAMonth;

    private IReadOnlyList<int> Months { get; }

    public static IReadOnlyList<SeasonSource> ReadAll(string contentFolder)
    {
        var all = AvatarSources.Read(contentFolder, Folder, ".json").ConvertAll(file => new SeasonSource(file));
        foreach (var (number, season) in all.Index())
        {
            if (all.Take(number).FirstOrDefault(other => other.Months.Intersect(season.Months).Any()) is { } first)
                throw season.source.Need("months").Slip($"{first.Name} has one of these months.");
        }

        return all;
    }

    public IEnumerable<SourceValue> PropsIn(string room) => source["rooms"]?[room]?.Items ?? [];
}

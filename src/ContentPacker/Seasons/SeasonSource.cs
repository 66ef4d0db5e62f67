using ContentPacker.Avatars;
using ContentPacker.Rooms;

namespace ContentPacker.Seasons;

/// <summary>The file of a season, as far as rooms and screens depend on it.</summary>
internal sealed class SeasonSource
{
    public const string Folder = "seed/seasons";

    /// <summary>
    /// Number of prop ids reserved for each month. It is so large that the ids of a season lie far above those of a room's own props.
    /// </summary>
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

    /// <summary>Name of the season's files and folders, and of its switch in the remote configuration.</summary>
    public string Name => File.Key;

    /// <summary>The quest whose parts are the goals on the season's track.</summary>
    public string Goals => source.Need("goals").Text;

    /// <summary>The quest that records whether the season's currency has been explained to the player.</summary>
    public string FirstFind => source.Need("firstFind").Text;

    /// <summary>The first quest that the player does not have from the start. It begins the season's story.</summary>
    public string FirstTask => source.Need("quests").Items.First(quest => quest["active"] is null).Need("id").Text;

    /// <summary>The prop that stands for the season's currency, and the rooms in which it lies.</summary>
    public SourceValue Finds { get; }

    /// <summary>The rooms in which the season's currency lies, in the order of the story.</summary>
    public IReadOnlyList<SourceValue> RoomsWithFinds => Finds.Need("rooms").Items;

    public IEnumerable<SourceValue> Places => source.Need("places").Items.Where(place => place["at"] is not null);

    public IEnumerable<string> Speakers => source.Need("talks").Entries.SelectMany(talk => talk.Value.Items)
        .Concat(source["days"]?["pages"]?.Items ?? [])
        .SelectMany(page => new[] { page["speaker"], page["reply"], page["shop"] }).OfType<SourceValue>().Select(speaker => speaker.Text).Distinct();

    /// <summary>First id for the season's props. It depends on the first month, which no other season has.</summary>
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

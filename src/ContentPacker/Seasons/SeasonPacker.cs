using System.Text;
using ContentPacker.Avatars;

namespace ContentPacker.Seasons;

/// <summary>
/// Makes a copy for each season of the screens and settings that all seasons share, and fills in placeholders such as "$season". A season that
/// has a hand-written file in that place keeps it.
/// </summary>
internal static class SeasonPacker
{
    public const string Folder = "each-season";

    /// <summary>Folder that contains one folder for each season.</summary>
    private const string Seasons = "seasons";

    private const string Pictures = "art/" + Seasons;

    /// <summary>Folder of templates that are written by hand. Unlike the generated ones, they lie in the folder of their wing.</summary>
    private const string OwnTemplates = "templates/Quests/" + Seasons;

    public static IEnumerable<ContentFile> Make(string contentFolder)
    {
        var shared = AvatarSources.Read(contentFolder, Folder, ".json");
        foreach (var season in SeasonSource.ReadAll(contentFolder))
        {
            foreach (var file in shared.Where(file => !File.Exists(Path.Combine(contentFolder, OwnTemplates, season.Name, file.Name))))
            {
                var kind = file.Path.Split('/')[1];
                yield return new ContentFile($"{kind}/{Seasons}/{season.Name}/{file.Name}", Encoding.UTF8.GetBytes(Fill(Encoding.UTF8.GetString(file.Bytes), season))) { Source = file.Path };
            }

            foreach (var speaker in season.Speakers.Where(speaker => File.Exists(Path.Combine(contentFolder, Pictures, season.Name, speaker + ".svg"))))
                yield return new ContentFile($"templates/{Seasons}/{season.Name}/speaker_{speaker}.json", Encoding.UTF8.GetBytes(Speaker($"{Pictures}/{season.Name}/{speaker}")));
        }
    }

    private static string Fill(string text, SeasonSource season)
    {
        var rooms = season.RoomsWithFinds;
        if (rooms.Count != 3)
            throw new ContentException(season.File.Path, "A season lies in three rooms, which are the islands of its map.");

        return text
            .Replace("$season", season.Name, StringComparison.Ordinal)
            .Replace("$SEASON", season.Name.ToUpperInvariant().Replace('-', '_'), StringComparison.Ordinal)
            .Replace("$goals", season.Goals, StringComparison.Ordinal)
            .Replace("$firstFind", season.FirstFind, StringComparison.Ordinal)
            .Replace("$firstTask", season.FirstTask, StringComparison.Ordinal)
            .Replace("$first", rooms[0].Text, StringComparison.Ordinal)
            .Replace("$second", rooms[1].Text, StringComparison.Ordinal)
            .Replace("$third", rooms[2].Text, StringComparison.Ordinal);
    }

    private static string Speaker(string picture) =>
        $$$"""{ "template": "templates/speakers/speaker", "overrides": { "Pose/Figure": { "components": [{ "type": "SpriteRenderer", "fields": { "sprite": "{{{picture}}}" } }] } } }""";
}

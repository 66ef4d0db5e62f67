using System.Formats.Nrbf;

namespace LocalBackend.Creations;

/// <summary>Finds the animations and carried things of avatars in a movie. An avatar that is hidden in a clip does not count there.</summary>
internal static class MovieClips
{
    private const string Models = "UGC.MovieStudio.Models.";
    private const string Clip = Models + "MovieClipModel";
    private const string Visibility = Models + "Tracks.VisibilityTrackModel";

    private static readonly string[] Animations = [Models + "Tracks.MoodTrackModel", Models + "Tracks.EmoteTrackModel", Models + "Tracks.CarriableTrackModel"];

    /// <param name="objects">All objects of the movie's document.</param>
    public static IEnumerable<ShownItem> ThingsIn(IReadOnlyList<ClassRecord> objects)
    {
        var players = objects.Where(element => element.TypeName.FullName == ShownItem.Avatar).ToLookup(ElementOf("Id"), avatar => avatar.Text("ProfileId"));
        return objects.Where(element => element.TypeName.FullName == Clip).DistinctBy(clip => clip.Part("Tracks")?.Id).SelectMany(clip => ThingsIn(clip, players));
    }

    private static IEnumerable<ShownItem> ThingsIn(ClassRecord clip, ILookup<int?, string?> players)
    {
        List<ClassRecord> tracks = [.. clip.List("Tracks")];
        var hidden = tracks.Where(track => track.TypeName.FullName == Visibility).DistinctBy(ElementOf("ElementId"))
            .Where(track => track.Value<bool>("Value") != true).Select(ElementOf("ElementId")).ToHashSet();
        return
            from track in tracks
            where Animations.Contains(track.TypeName.FullName)
            let element = track.Value<int>("ElementId")
            where !hidden.Contains(element)
            let thing = track.Part("Value")?.Text("Name")
            where thing is not null
            from player in players[element]
            select ShownItem.Of(thing) with { Player = player };
    }

    private static Func<ClassRecord, int?> ElementOf(string member) => record => record.Value<int>(member);
}

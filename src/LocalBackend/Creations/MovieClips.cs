/*
 * Links the tracks of movie clips to players: an avatar has an Id, tracks refer to it by
 * ElementId, and the thing that a track names is added to the items together with that avatar's
 * player.
 */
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
    /// <param name="items">Gets the things.</param>
    public static void Read(IReadOnlyList<ClassRecord> objects, ShownItems items)
    {
        var players = objects.Where(element => element.TypeName.FullName == ShownItem.Avatar).ToLookup(ElementOf("Id"), avatar => items.Text(avatar, "ProfileId"));
        // Clips that share one Tracks object are read once, since they would only add the same
        // things again.
        foreach (var clip in objects.Where(element => element.TypeName.FullName == Clip).DistinctBy(clip => clip.Part("Tracks")?.Id))
            Read(clip, players, items);
    }

    private static void Read(ClassRecord clip, ILookup<int?, string?> players, ShownItems items)
    {
        List<ClassRecord> tracks = [.. items.List(clip, "Tracks")];
        // The first visibility track of an element decides. The element is hidden unless Value is
        // true, so a missing Value hides it too, while an element without such a track stays
        // visible.
        var hidden = tracks.Where(track => track.TypeName.FullName == Visibility).DistinctBy(ElementOf("ElementId"))
            .Where(track => track.Value<bool>("Value") != true).Select(ElementOf("ElementId")).ToHashSet();
        // A track whose element is not among the avatars finds no player in the lookup and adds
        // nothing.
        var things =
            from track in tracks
            where Animations.Contains(track.TypeName.FullName)
            let element = track.Value<int>("ElementId")
            where !hidden.Contains(element)
            let thing = track.Part("Value") is { } value ? items.Text(value, "Name") : null
            where thing is not null
            from player in players[element]
            select ShownItem.Of(thing) with { Player = player };
        foreach (var thing in things)
            items.Add(thing);
    }

    private static Func<ClassRecord, int?> ElementOf(string member) => record => record.Value<int>(member);
}

/*
 * Describes how movies, their clips, subtitles and tracks are laid out in stored documents. Movies
 * lists the classes and leans on small helpers: Movie adds the namespace and the default object,
 * TweenedTrack and StaticTrack add the members of the two families of tracks, and AsTrack adds the
 * element id. Setters that take collections or durations tidy the values while reading, so that
 * later code meets no null clips, tracks or subtitles in them.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Creations;

/// <remarks>Movies may come from strangers, so a member that is missing or of the wrong class keeps its default value.</remarks>
internal static partial class DocumentClasses
{
    /// <summary>
    /// Put before the stored names: "Tracks." and "SizeTrackModel" become
    /// UGC.MovieStudio.Models.Tracks.SizeTrackModel.
    /// </summary>
    private const string MovieNamespace = "UGC.MovieStudio.Models.";

    /// <summary>
    /// Durations are clamped, so -3 becomes 0 and a value above LongestDuration becomes that limit.
    /// A clip keeps one track for each pair of track type and element: of two position tracks for
    /// element 5 the first stays, while a scale track for element 5 is kept beside it. WithoutGaps
    /// must run before DistinctBy, whose key calls GetType on each track and would throw on null.
    /// </summary>
    private static StoredClass[] Movies() =>
    [
        Movie<MovieModel>("MovieModel")
            .With("Clips", m => m.Clips, (m, clips) => m.Clips = WithoutGaps(clips!))
            .With("AvatarProperties", m => m.AvatarProperties, (m, roles) => m.AvatarProperties = WithoutGaps(roles!))
            .With("TrackTextMap", m => ref m.TrackTextMap)
            .With("SubtitleMap", m => ref m.SubtitleMap)
            .With("AvatarNameMap", m => ref m.AvatarNameMap)
            .With("LastId", m => ref m.LastId)
            .AsDocument(),
        Movie<MovieClipModel>("MovieClipModel")
            .With("Duration", m => m.Duration, (m, seconds) => m.Duration = Math.Clamp(seconds, 0f, MovieClipModel.LongestDuration))
            .With("Tracks", m => m.Tracks, (m, tracks) => m.Tracks = [.. WithoutGaps(tracks).DistinctBy(track => (track.GetType(), track.ElementId))])
            .With("Subtitles", m => m.Subtitles, (m, subtitles) => m.Subtitles = WithoutGaps(subtitles)),
        Movie<SubtitleModel>("SubtitleModel").With("ActorElementId", m => ref m.ActorElementId).With("Text", m => ref m.Text),
        Movie<AvatarMovieProperty>("AvatarMovieProperty")
            .With("Color", m => ref m.Color)
            .With("AvatarActorName", m => ref m.AvatarActorName)
            .With("CastSlotIndex", m => ref m.CastSlotIndex),
        Class<TrackModel>(MovieNamespace + "Tracks.TrackModel"),
        Enum<Ease>("Engine.Tweens.Ease"),
        TweenedTrack<PositionTrackModel, Vector3>("PositionTrackModel"),
        TweenedTrack<RotationTrackModel, Quaternion>("RotationTrackModel"),
        TweenedTrack<ScaleTrackModel, Vector3>("ScaleTrackModel"),
        TweenedTrack<SizeTrackModel, Vector3>("SizeTrackModel"),
        TweenedTrack<ColorTrackModel, Color[]>("ColorTrackModel"),
        StaticTrack<VisibilityTrackModel, bool>("VisibilityTrackModel"),
        StaticTrack<IntensityTrackModel, int>("IntensityTrackModel"),
        StaticTrack<MoodTrackModel, AvatarMoodModel>("MoodTrackModel"),
        StaticTrack<MoodStateTrackModel, string>("MoodStateTrackModel"),
        StaticTrack<EmoteTrackModel, AvatarEmoteModel>("EmoteTrackModel"),
        StaticTrack<CarriableTrackModel, AvatarCarriableModel?>("CarriableTrackModel"),
        StaticTrack<PropAnimationStateTrackModel, string?>("PropAnimationStateTrackModel"),
        Movie<TextElementTrackModel>("Tracks.TextElementTrackModel")
            .With("Text", m => ref m.Text)
            .With("AlignmentIndex", m => ref m.AlignmentIndex)
            .With("FontIndex", m => ref m.FontIndex)
            .With("MaterialIndex", m => ref m.MaterialIndex)
            .With("MaterialOutlineColorIndex", m => ref m.MaterialOutlineColorIndex)
            .With("MaterialUnderlayColorIndex", m => ref m.MaterialUnderlayColorIndex)
            .With("BackgroundIndex", m => ref m.BackgroundIndex)
            .With("BackgroundColorIndex", m => ref m.BackgroundColorIndex)
            .AsTrack(),
    ];

    /// <summary>
    /// Defaults builds a fresh object on each call, so instances do not share their default values.
    /// </summary>
    private static StoredClass<T> Movie<T>(string name)
        where T : class, new() => new(MovieNamespace + name) { Defaults = () => new T() };

    /// <summary>
    /// Covers tracks that run from a Start to an End value with an Ease. TValue has to be written
    /// out at each use, since C# does not infer type arguments from constraints.
    /// </summary>
    private static StoredClass<TTrack> TweenedTrack<TTrack, TValue>(string name)
        where TTrack : TrackModel<TValue>, new() =>
        Movie<TTrack>("Tracks." + name).With("Start", m => ref m.Start).With("End", m => ref m.End).With("Ease", m => ref m.Ease).AsTrack();

    /// <summary>
    /// Covers tracks that hold a single Value, with neither an end nor an ease.
    /// </summary>
    private static StoredClass<TTrack> StaticTrack<TTrack, TValue>(string name)
        where TTrack : StaticTrackModel<TValue>, new() => Movie<TTrack>("Tracks." + name).With("Value", m => ref m.Value).AsTrack();

    /// <summary>
    /// Separate from the two helpers above because the text track, which has members of its own,
    /// needs the element id as well.
    /// </summary>
    private static StoredClass<T> AsTrack<T>(this StoredClass<T> stored)
        where T : TrackModel => stored.With("ElementId", m => ref m.ElementId);

    /// <summary>
    /// OfType drops nulls and Distinct drops repeats, so a, null, b, a becomes a, b in a new list.
    /// </summary>
    private static List<T> WithoutGaps<T>(List<T> items)
        where T : class => [.. items.OfType<T>().Distinct()];

    /// <summary>
    /// Works on the given dictionary and returns that same one, unlike the overload for lists.
    /// Equal values under different keys are kept: only null values go, so 1: x, 2: null becomes 1:
    /// x.
    /// </summary>
    private static Dictionary<int, T> WithoutGaps<T>(Dictionary<int, T> items)
        where T : class
    {
        foreach (var (key, item) in items)
        {
            // Removing during the enumeration is allowed for Dictionary in modern .NET; adding an
            // entry here would make the loop throw.
            if (item is null)
                items.Remove(key);
        }

        return items;
    }
}

namespace Vyx2.Creations;

/// <summary>The stored data of one clip of a movie.</summary>
public sealed class MovieClipModel
{
    /// <summary>The longest accepted duration in seconds. Editors allow far less; the limit makes sure that a stranger's clip ends.</summary>
    public const float LongestDuration = 60f;

    /// <summary>Duration of the clip in seconds.</summary>
    public float Duration = 3f;

    public List<TrackModel> Tracks = [];

    /// <summary>The clip's subtitles, of which only the first one is shown.</summary>
    public List<SubtitleModel> Subtitles = new(1);

    public IEnumerable<ITextContainingTrackModel> TextTracks => Tracks.OfType<ITextContainingTrackModel>();
}

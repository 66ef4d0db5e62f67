namespace Vyx2.Creations;

/// <summary>One clip of a movie.</summary>
public sealed class MovieClipModel
{
    /// <summary>In seconds, and far more than any editor allows. Clips of strangers end, too.</summary>
    public const float LongestDuration = 60f;

    /// <summary>In seconds.</summary>
    public float Duration = 3f;

    public List<TrackModel> Tracks = [];

    /// <summary>Only the first one is shown.</summary>
    public List<SubtitleModel> Subtitles = new(1);

    public IEnumerable<ITextContainingTrackModel> TextTracks => Tracks.OfType<ITextContainingTrackModel>();
}

/*
 * Writes the elapsed and the total time of a movie into a text field. SetTextfield has to come
 * before MovieLoaded, which already shows a time. The playback state is reported from outside, and
 * OnUpdate reads the elapsed time from the viewer only while that state is Playing.
 */
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows how far a movie has played, with digits of a fixed width, so that they do not move.</summary>
public sealed class UGCPreviewMovieTimer : ZephraBehaviour
{
    private MovieViewer movieViewer = null!;
    private int secondsIntoTheMovie;
    private int previousSecondsIntoTheMovie;
    private string totalTimeTxt = "";
    private PlaybackState playbackState;

    public TextUI Textfield { get; private set; } = null!;

    public void SetTextfield(TextUI text) => Textfield = text;

    public void MovieLoaded(MovieViewer viewer)
    {
        movieViewer = viewer;
        (secondsIntoTheMovie, previousSecondsIntoTheMovie) = (0, 0);
        // Set before the call of Show, which appends it.
        totalTimeTxt = Format(viewer.Duration);
        Show(Format(0f));
    }

    public void MoviePlaybackStarted() => playbackState = PlaybackState.Playing;

    public void MovieStoppedPlaying(PlaybackState state)
    {
        playbackState = state;
        // Both times agree at the end, whatever second was read last.
        if (state == PlaybackState.Ended)
            Show(totalTimeTxt);
    }

    protected override void OnUpdate()
    {
        if (playbackState != PlaybackState.Playing || !movieViewer.IsAlive())
            return;

        // The cast cuts off fractions, so 7.9 counts as 7, and the text changes only with a new
        // whole second.
        secondsIntoTheMovie = (int)movieViewer.Elapsed;
        if (secondsIntoTheMovie == previousSecondsIntoTheMovie)
            return;

        Show(Format(secondsIntoTheMovie));
        previousSecondsIntoTheMovie = secondsIntoTheMovie;
    }

    private static string Format(float seconds)
    {
        // Relies on a colon in the formatted time: "1:05" gives "1" and "05".
        var parts = FormattingUtility.FormatSecondsToMinutesAndSeconds(seconds).Split(':', 2);
        return $"<mspace=0.72em>{parts[0]}</mspace>:<mspace=0.72em>{parts[1]}</mspace>";
    }

    private void Show(string time) => Textfield.SetMarkup($"{time} / {totalTimeTxt}");
}

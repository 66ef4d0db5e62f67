/*
 * Prepares a loaded movie for the preview and passes its playback events on as watch progress.
 * Begin preloads the animations, subscribes to the movie, announces it through OnLoaded and only
 * then starts it; Leave removes the subscriptions.
 */
namespace Vyx2.Creations;

/// <summary>Plays a movie in the preview, and reports how far it has been watched.</summary>
public sealed class MoviePreviewRenderer : PagePreviewRenderer, IWatchProgressable
{
    private MovieViewedHandler? movieViewedHandler;

    /// <summary>Raised when the movie has loaded, just before it starts.</summary>
    public event Action<MovieViewer>? OnLoaded;

    public event Action<WatchProgress>? WatchProgressChanged;

    public event Action? StartedPlaying;

    protected override string Template => "templates/MovieViewer";

    protected override bool CanShow(ArtBookViewer viewer) => ((MovieViewer)viewer).Clips.Count > 0;

    protected override async Task Begin(ArtBookViewer viewer)
    {
        var movie = (MovieViewer)viewer;
        await movie.PreloadAnimations();
        // The viewer may be destroyed during the wait, and PreloadAnimations handles its own
        // cancellation without passing it on, so this has to be checked here.
        if (!movie.IsAlive())
            throw new OperationCanceledException();

        movie.OnMoviePlaybackStarted += TellStart;
        movie.MovieEnded += TellEnd;
        movieViewedHandler = movie.Get<MovieViewedHandler>()!;
        movieViewedHandler.MinimumDurationPassed += TellWatched;
        // Listeners subscribe to the movie in this event. Raised after Play, it could make them
        // miss the start.
        OnLoaded?.Invoke(movie);
        movie.RewindMovie();
        movie.Play();
    }

    protected override void Leave(ArtBookViewer viewer)
    {
        var movie = (MovieViewer)viewer;
        movie.OnMoviePlaybackStarted -= TellStart;
        movie.MovieEnded -= TellEnd;
        // The handler is still null if Begin ended early.
        movieViewedHandler?.MinimumDurationPassed -= TellWatched;
    }

    private void TellStart() => StartedPlaying?.Invoke();

    private void TellWatched() => WatchProgressChanged?.Invoke(WatchProgress.Watched);

    private void TellEnd() => WatchProgressChanged?.Invoke(WatchProgress.Ended);
}

/*
 * Stands between the studio's visible buttons and the code that reacts to them. It opens a
 * MovieEditorUILoadable and passes its button presses and its finished timeline on as events of
 * its own; in the other direction it passes playback changes to the loadable, which swaps the play
 * and pause buttons.
 */
namespace Vyx2.Creations;

/// <summary>The screen of the movie studio, which adds playback and the timeline to that of the page editor.</summary>
public sealed class MovieEditorUI : ArtBookEditorUI
{
    /// <summary>
    /// Set in OnAwake. The playback methods go through OrNull, so they do nothing before that or
    /// once the loadable is gone.
    /// </summary>
    private MovieEditorUILoadable? movieUI;

    public event Action<TimelineController>? OnTimelineCreated;

    public event Action? OnPlayMovieRequested;

    public event Action? OnPauseMovieRequested;

    public event Action? OnRewindMovieRequested;

    public MovieConfig MovieConfig { get; set; } = null!;

    public void MoviePlaybackStarted() => movieUI.OrNull()?.MovieIsPlaying(true);

    public void MovieStoppedPlaying(PlaybackState state) => movieUI.OrNull()?.MovieIsPlaying(false);

    protected override ArtbookEditorUILoadable OpenEditorUILoadable()
    {
        var opened = Managers.UIManager.Open<MovieEditorUILoadable>(nameof(UIConfig.FixedLayers.Back));
        // Attached right after opening and not in OnAwake with the buttons, because the timeline
        // is announced once, and a later subscriber would miss it.
        opened.TimelineCreated += TimelineCreated;
        return opened;
    }

    protected override BasePublishUgcSequence CreatePublishSequence() => new PublishMovieSequence((MovieViewer)Viewer, MovieConfig);

    protected override void OnAwake()
    {
        base.OnAwake();
        // Needs the base to have run first. The cast relies on OpenEditorUILoadable returning this
        // type.
        movieUI = (MovieEditorUILoadable)Ui;
        movieUI.Viewer = (MovieViewer)Viewer;
        movieUI.OnPlayBtnPressed += PlayMovieRequested;
        movieUI.OnPauseBtnPressed += PauseMovieRequested;
        movieUI.OnRewindBtnPressed += RewindMovieRequested;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!movieUI.IsAlive())
            return;

        movieUI.OnPlayBtnPressed -= PlayMovieRequested;
        movieUI.OnPauseBtnPressed -= PauseMovieRequested;
        movieUI.OnRewindBtnPressed -= RewindMovieRequested;
        movieUI.TimelineCreated -= TimelineCreated;
    }

    private void PlayMovieRequested() => OnPlayMovieRequested?.Invoke();

    private void PauseMovieRequested() => OnPauseMovieRequested?.Invoke();

    private void RewindMovieRequested() => OnRewindMovieRequested?.Invoke();

    private void TimelineCreated(TimelineController controller) => OnTimelineCreated?.Invoke(controller);
}

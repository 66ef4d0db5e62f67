/*
 * Connects the preview's buttons and clock with whichever movie is shown. The preview announces
 * each new renderer; if it shows a movie, its OnLoaded event passes the viewer to Follow, which
 * moves the subscriptions from the former viewer to the new one. The viewer's own events then
 * switch the play and pause buttons and inform the timer, so the buttons reflect the playback and
 * not the clicks. Closing the preview removes the subscriptions.
 */
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The buttons and the clock below a movie in the preview. The same ones are used for each movie until the preview closes.</summary>
public sealed class UGCPreviewMovieControls
{
    private const string PlayFromTheStartButton = "a575a6bc-9f56-40b6-bb22-621851a8ff28";
    private const string PlayButton = "386e8c98-3ff1-449e-b44a-20213c7607d5";
    private const string PauseButton = "bbb101a1-512b-45e8-8982-00dca9b1221e";
    private const string Time = "c96ec683-74ea-46d9-90cb-ea1b9f794a37";

    private readonly ImageUI clock;
    private readonly ButtonUI playFromStartButton;
    private readonly ButtonUI playButton;
    private readonly ButtonUI pauseButton;
    private readonly UGCPreviewMovieTimer timer;
    private readonly UGCPreview ugcPreview;
    private MoviePreviewRenderer? currentMoviePreviewRenderer;
    private MovieViewer? currentMovieViewer;

    public UGCPreviewMovieControls(UGCPreview ugcPreview)
    {
        this.ugcPreview = ugcPreview;
        playFromStartButton = ugcPreview.Part<ButtonUI>(PlayFromTheStartButton);
        playButton = ugcPreview.Part<ButtonUI>(PlayButton);
        pauseButton = ugcPreview.Part<ButtonUI>(PauseButton);
        clock = ugcPreview.GetComponentByName<ImageUI>("Clock")!;
        var time = ugcPreview.Part<TextUI>(Time);
        timer = time.SceneObject.AddComponent<UGCPreviewMovieTimer>();
        timer.SetTextfield(time);
        // Hides the controls, as no movie has loaded yet.
        Follow(null);

        playFromStartButton.Clicked += PlayFromStart;
        playButton.Clicked += Play;
        pauseButton.Clicked += Pause;
        ugcPreview.OnUGCPreviewRendererCreated += UGCPreviewRendererCreated;
        ugcPreview.Closed += UGCPreviewClosed;
    }

    private void PlayFromStart()
    {
        // Without a current movie a click does nothing.
        currentMovieViewer.OrNull()?.RewindMovie();
        currentMovieViewer.OrNull()?.Play();
    }

    private void Play()
    {
        currentMovieViewer.OrNull()?.Play();
        ugcPreview.HideUI();
    }

    private void Pause() => currentMovieViewer.OrNull()?.Pause();

    private void UGCPreviewRendererCreated(IUGCPreviewRenderer renderer)
    {
        // The former renderer is released first; otherwise a movie that it finishes loading late
        // would take over the controls.
        currentMoviePreviewRenderer?.OnLoaded -= Follow;
        currentMoviePreviewRenderer = renderer as MoviePreviewRenderer;
        currentMoviePreviewRenderer?.OnLoaded += Follow;
        // The former movie is dropped at once, without waiting for the next one to load.
        Follow(null);
    }

    /// <summary>Connects the controls with another movie; null hides them until a movie has loaded.</summary>
    private void Follow(MovieViewer? viewer)
    {
        currentMovieViewer?.OnMoviePlaybackStarted -= MoviePlaybackStarted;
        currentMovieViewer?.OnMovieStoppedPlaying -= MovieStoppedPlaying;
        currentMovieViewer = viewer;
        // All four parts appear together, and MoviePlaybackStarted hides the play button as soon
        // as the movie runs.
        foreach (var part in new UIBase[] { playFromStartButton, playButton, pauseButton, clock })
            part.Visible = viewer is not null;
        if (viewer is null)
            return;

        viewer.OnMoviePlaybackStarted += MoviePlaybackStarted;
        viewer.OnMovieStoppedPlaying += MovieStoppedPlaying;
        // The renderer raises OnLoaded before it calls Play, so the timer is reset before it hears
        // of the start.
        timer.MovieLoaded(viewer);
    }

    private void MoviePlaybackStarted()
    {
        (playButton.Visible, pauseButton.Visible) = (false, true);
        timer.MoviePlaybackStarted();
    }

    private void MovieStoppedPlaying(PlaybackState state)
    {
        (playButton.Visible, pauseButton.Visible) = (true, false);
        timer.MovieStoppedPlaying(state);
    }

    private void UGCPreviewClosed(UIBase screen)
    {
        // A renderer that does not show movies becomes null in the cast. This releases the last
        // movie renderer and its viewer by the same path as a change of renderer, and hides the
        // controls.
        UGCPreviewRendererCreated(new AssetImagePreviewRenderer());
        playFromStartButton.Clicked -= PlayFromStart;
        playButton.Clicked -= Play;
        pauseButton.Clicked -= Pause;
        ugcPreview.OnUGCPreviewRendererCreated -= UGCPreviewRendererCreated;
        ugcPreview.Closed -= UGCPreviewClosed;
    }
}

/*
 * Wires the movie studio's events to the methods that answer them, so that the editor, viewer,
 * shop, sound previewer and screen need no references to each other for this. OnAwake subscribes
 * and OnDestroyed takes the handlers off again, so the properties must be set before OnAwake runs.
 * Most of the wiring keeps one rule: an action that changes the clip, its elements or the screen
 * first stops the movie. The timeline arrives later through an event and is kept in
 * timelineController, so that its click handler can be removed at the end.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Connects the parts of the movie studio, which do not know each other. It must be created before the subtitle's object.</summary>
public sealed partial class MovieEditorBinder : ZephraBehaviour
{
    /// <summary>
    /// Null until the screen reports a timeline. Loading can fail or be cancelled, so OnDestroyed
    /// must allow for null.
    /// </summary>
    private TimelineController? timelineController;

    public MovieEditor MovieEditor { get; set; } = null!;

    public MovieViewer MovieViewer { get; set; } = null!;

    public MovieEditorUI MovieEditorUI { get; set; } = null!;

    public MovieShopController MovieShopController { get; set; } = null!;

    public SoundPreviewer SoundPreviewer { get; set; } = null!;

    public UGCSelection UGCSelection { get; set; } = null!;

    protected override void OnAwake()
    {
        // A handler added here needs its counterpart in OnDestroyed, or the publisher keeps this
        // object referenced and goes on calling it after its destruction.
        base.OnAwake();
        MovieShopController.OnItemClicked += SoundPreviewer.Stop;
        MovieShopController.OnItemClicked += MovieViewer.StopIfPlaying;
        MovieEditor.OnSelectionUpdated += MovieViewer.StopIfPlaying;
        MovieEditorUI.OnCloseRequested += MovieViewer.StopIfPlaying;

        // The edited clip gets a picture of itself before the page shows another clip.
        MovieEditorUI.OnPublishRequested += MovieEditor.Rewind;
        // Handlers run in the order in which they were added, so the editor has rewound before the
        // viewer moves to the first frame. Swapping these two lines swaps those steps.
        MovieEditorUI.OnPublishRequested += MovieViewer.StopAndGoToFirstFrame;
        MovieViewer.OnMoviePlaybackStarted += MovieEditorUI.MoviePlaybackStarted;
        MovieViewer.OnMoviePlaybackStarted += SoundPreviewer.Stop;
        MovieViewer.OnMoviePlaybackStarted += ShowMovie;
        MovieViewer.OnMovieStoppedPlaying += MovieEditorUI.MovieStoppedPlaying;
        MovieViewer.OnMovieStoppedPlaying += ShowTools;
        MovieViewer.OnSubtitleControllerCreated += OnSubtitleControllerCreated;
        // Added before SetTimeline, so playback is stopped by a clip click before any click
        // handler that the editor may add there runs.
        MovieEditorUI.OnTimelineCreated += OnTimelineCreated;
        MovieEditorUI.OnTimelineCreated += MovieEditor.SetTimeline;
        MovieEditorUI.OnPlayMovieRequested += MovieEditor.StartPlayback;
        MovieEditorUI.OnPauseMovieRequested += MovieEditor.ResetClip;
        MovieEditorUI.OnRewindMovieRequested += MovieEditor.Rewind;
        MovieEditorUI.OnMuteButtonClicked += SoundPreviewer.Stop;
        MovieEditor.SelectedClipChanged += MovieShopController.OnSelectedClipChanged;
        MovieEditor.SelectedClipChanged += MovieEditor_OnSelectedClipChanged;
        UGCSelection.OnHandleCreated += OnUGCHandleCreated;
        UGCSelection.OnSwitch += OnSwitch;
        this.Listen<CastListEvent>(HandleCastListEvent);
    }

    protected override void OnDestroyed()
    {
        MovieShopController.OnItemClicked -= SoundPreviewer.Stop;
        MovieShopController.OnItemClicked -= MovieViewer.StopIfPlaying;
        MovieEditor.OnSelectionUpdated -= MovieViewer.StopIfPlaying;
        MovieEditorUI.OnCloseRequested -= MovieViewer.StopIfPlaying;
        MovieEditorUI.OnPublishRequested -= MovieEditor.Rewind;
        MovieEditorUI.OnPublishRequested -= MovieViewer.StopAndGoToFirstFrame;
        MovieViewer.OnMoviePlaybackStarted -= MovieEditorUI.MoviePlaybackStarted;
        MovieViewer.OnMoviePlaybackStarted -= SoundPreviewer.Stop;
        MovieViewer.OnMoviePlaybackStarted -= ShowMovie;
        MovieViewer.OnMovieStoppedPlaying -= MovieEditorUI.MovieStoppedPlaying;
        MovieViewer.OnMovieStoppedPlaying -= ShowTools;
        MovieViewer.OnSubtitleControllerCreated -= OnSubtitleControllerCreated;
        MovieEditorUI.OnTimelineCreated -= OnTimelineCreated;
        MovieEditorUI.OnTimelineCreated -= MovieEditor.SetTimeline;
        MovieEditorUI.OnPlayMovieRequested -= MovieEditor.StartPlayback;
        MovieEditorUI.OnPauseMovieRequested -= MovieEditor.ResetClip;
        MovieEditorUI.OnRewindMovieRequested -= MovieEditor.Rewind;
        MovieEditorUI.OnMuteButtonClicked -= SoundPreviewer.Stop;
        MovieEditor.SelectedClipChanged -= MovieShopController.OnSelectedClipChanged;
        MovieEditor.SelectedClipChanged -= MovieEditor_OnSelectedClipChanged;
        UGCSelection.OnSwitch -= OnSwitch;
        // The null check covers a studio that is closed before its timeline has opened.
        timelineController?.ClipItemRendererClicked -= OnClickedClipItemRenderer;
        UnbindSubtitles();
        UGCSelection.OnHandleCreated -= OnUGCHandleCreated;
        base.OnDestroyed();
    }

    /// <summary>
    /// Runs when the asynchronous loading of the timeline has ended, which is why this subscription
    /// cannot be made in OnAwake with the others.
    /// </summary>
    private void OnTimelineCreated(TimelineController timeline)
    {
        timelineController = timeline;
        timeline.ClipItemRendererClicked += OnClickedClipItemRenderer;
    }

    /// <summary>Stops playback when a clip is clicked. Otherwise the player's action could affect the next clip that is played.</summary>
    private void OnClickedClipItemRenderer(ClipItemRenderer renderer)
    {
        SoundPreviewer.Stop();
        MovieViewer.StopIfPlaying();
    }

    /// <summary>
    /// Switching moving mode on limits editing to the start of the clip; switching it off gives
    /// back both start and end. Other switch types are ignored.
    /// </summary>
    private void OnSwitch(SelectionHandleSwitchType type, bool isOn)
    {
        if (type == SelectionHandleSwitchType.MovingMode)
            MovieEditor.SetEditMode(isOn ? MovieEditMode.EditClipStart : MovieEditMode.EditClipStartAndEnd);
    }

    private void HandleCastListEvent(CastListEvent e)
    {
        if (e.Type == CastListEventType.ClickedCastSlotNameButton)
            MovieEditor.OpenEditRolePopup(e.AvatarProfileId, e.AvatarMovieProperty, e.ElementId);
    }

    private void ShowMovie() => SetPlaying(true);

    /// <summary>
    /// Ignores the playback state, so the tools come back however the movie ended.
    /// </summary>
    private void ShowTools(PlaybackState state) => SetPlaying(false);

    /// <summary>
    /// Shows either the line controller or the calm page, never both. Both calls must get opposite
    /// values, or editing lines would stay over the running movie.
    /// </summary>
    private void SetPlaying(bool isPlaying)
    {
        MovieEditor.LineController.SceneObject.SetActive(!isPlaying);
        MovieEditor.CalmPage.SceneObject.SetActive(isPlaying);
    }
}

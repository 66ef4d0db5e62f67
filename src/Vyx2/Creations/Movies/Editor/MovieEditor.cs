using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Edits a movie as a row of clips with the same elements. Changes to an element are written into the selected clip's tracks.</summary>
public sealed partial class MovieEditor : ArtBookEditor
{
    /// <summary>Side length in pixels of a clip's picture in the timeline; enough for the largest window.</summary>
    private const int ClipPictureSize = 192;

    /// <summary>Seconds between two updates of the selected clip's picture in the timeline.</summary>
    private const double ClipPicturePeriod = 0.2;

    private readonly Dictionary<int, UGCElement> elementIDsToElements = [];
    private MovieViewer movieViewer = null!;
    private MovieClip? selectedClip;
    private bool loaded;

    public event Action<SelectedClipChangedPayload>? SelectedClipChanged;

    /// <summary>Raised when the selected clip no longer shows its background, song or effect.</summary>
    public event Action<UGCElement>? OnStaticElementRemoved;

    public event Action? OnSelectionUpdated;

    /// <summary>The camera that draws only the page into a texture, for the timeline.</summary>
    public Camera CurrentClipCamera { get; set; } = null!;

    public MovementLineController LineController { get; set; } = null!;

    public CalmPage CalmPage { get; set; } = null!;

    /// <summary>The clip that is being edited; null until a movie has loaded.</summary>
    public MovieClip? SelectedClip => selectedClip;

    public UGCElement? FindElement(int id) => elementIDsToElements.GetValueOrDefault(id).OrNull();

    protected override bool HasPage => selectedClip is not null;

    protected override string BackgroundLayout => "movie_background";

    protected override string OverlayLayout => "movie_overlay";

    public override void MoveSelectedForward()
    {
        base.MoveSelectedForward();
        RecordOrder();
    }

    public override void MoveSelectedBack()
    {
        base.MoveSelectedBack();
        RecordOrder();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        movieViewer = (MovieViewer)Viewer;
        ArtBookViewer.FacePage(CurrentClipCamera);
        CurrentClipCamera.Target = new RenderTexture(ClipPictureSize, ClipPictureSize) { Period = ClipPicturePeriod };
        movieViewer.OnLoaded += OnMovieLoaded;
        movieViewer.OnClipStartedPlaying += OnClipStartedPlaying;
        movieViewer.OnMovieStoppedPlaying += OnClipStoppedPlaying;
        movieViewer.MovieEnded += movieViewer.PauseAllElements;
        movieViewer.RewindAfterEnd = false;
        movieViewer.PauseOnEnd = false;
        movieViewer.Editing = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        FollowDrags();
    }

    protected override void OnDisabled()
    {
        UnfollowDrags();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        movieViewer.OnLoaded -= OnMovieLoaded;
        movieViewer.OnClipStartedPlaying -= OnClipStartedPlaying;
        movieViewer.OnMovieStoppedPlaying -= OnClipStoppedPlaying;
        movieViewer.MovieEnded -= movieViewer.PauseAllElements;
        UnfollowTimeline();
        CloseRolePopup();
        foreach (var element in elementIDsToElements.Values)
            UnsubscribeFromContentChanges(element);
        movieViewer.Clips.ForEach(clip => clip.UpdateSnapshot(null));
        base.OnDestroyed();
    }

    /// <summary>Does nothing, because the movie studio's screen reports its use to analytics itself.</summary>
    protected override void DispatchQuillfenFeatureUsageStarted()
    {
    }

    /// <summary>Does nothing, because a song only starts when its clip plays.</summary>
    protected override void SetupFeatureSpecificStuffWhenLoaded()
    {
    }

    protected override void OnElementSelected(UGCElement element)
    {
        base.OnElementSelected(element);
        (element as IPausable)?.Resume();
        OnSelectionUpdated?.Invoke();
        SetLineMode(element);
    }

    protected override void OnElementDeselected(UGCElement element)
    {
        base.OnElementDeselected(element);
        (element as IResettable)?.Reset();
        (element as IPausable)?.Pause();
        (element as AvatarElement)?.Rest();
        SetLineUnfocused(element);
    }

    private void OnMovieLoaded() => PrepareMovie().Detach("The movie studio cannot show a movie");

    private async Task PrepareMovie()
    {
        elementIDsToElements.Clear();
        foreach (var element in AllElements())
        {
            elementIDsToElements[element.Id] = element;
            movieViewer.LastId = Math.Max(movieViewer.LastId, element.Id);
            SubscribeToContentChanges(element);
        }

        await CreateSnapshotsForClips(EditorToken);
        loaded = true;
        SetUpTimeline();
    }
}

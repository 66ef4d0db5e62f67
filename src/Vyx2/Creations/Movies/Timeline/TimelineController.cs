using Engine.UI;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// The clips of a movie in a row that scrolls. It keeps which of them is edited, and tells the editor what the player wants
/// done with them: the movie itself is not changed here.
/// </summary>
public sealed partial class TimelineController : SimpleView
{
    private const int ClipsPoolDefaultCapacity = 30;

    private readonly List<ClipItemRenderer> initializedClipRenderers = [];
    private readonly List<MovieClip> activeClips = [];
    private ClipItemRenderer? selectedRenderer;
    private EditClipPopupHandler editClipHandler = null!;
    private VYX2TemplatePool clipRendererPool = null!;

    public event Action? AddNewClipButtonClicked;

    public event Action? CloneSelectedClipButtonClicked;

    /// <summary>A clip has left the timeline, and is to leave the movie.</summary>
    public event Action<MovieClip>? DeleteClipButtonClicked;

    public event Action? ClearSelectedClipButtonClicked;

    /// <summary>Also says whether the movie has come to the clip by playing.</summary>
    public event Action<MovieClip, bool>? ClipSelected;

    public event Action<ClipItemRenderer>? ClipItemSelected;

    public event Action? NewClipCreated;

    public event Action<ClipItemRenderer>? ClipLengthChanged;

    /// <summary>By the player.</summary>
    public event Action<ClipItemRenderer>? ClipItemRendererClicked;

    /// <summary>The last clip was deleted, and a movie has at least one.</summary>
    public event Action? BlankClipRequested;

    /// <summary>Gets the old index and the new one.</summary>
    public event Action<int, int>? ClipOrderChanged;

    public Template ClipTemplate { get; set; } = null!;

    /// <summary>The row of the clips. Its last child always stays the last.</summary>
    public RectTransform ClipsContentPanel { get; set; } = null!;

    public ScrollView ClipsScrollView { get; set; } = null!;

    public Button OpenAddClipPopupButton { get; set; } = null!;

    private IEnumerable<ClipItemRenderer> RenderersInRow => ClipsContentPanel.Children.Select(child => child.SceneObject.Get<ClipItemRenderer>()).OfType<ClipItemRenderer>();

    public void SetClips(IReadOnlyList<MovieClip> clips)
    {
        foreach (var clip in clips)
            AddRenderer(clip);
        SelectClip(initializedClipRenderers[0], isPlayMode: false);
    }

    public void NewClipAdded(MovieClip clip)
    {
        var renderer = AddRenderer(clip);
        renderer.ScaleIn();
        SelectClip(renderer, isPlayMode: false);
        NewClipCreated?.Invoke();
    }

    /// <summary>Without telling anybody.</summary>
    public void SetSelectedClip(MovieClip clip)
    {
        if (FindRenderer(clip) is { } renderer)
            SetSelectedRenderer(renderer);
    }

    public void OnClipStartedPlaying(MovieClip clip)
    {
        if (FindRenderer(clip) is { } renderer)
            SelectClip(renderer, isPlayMode: true);
        else
            Report.Error("clip not found!");
    }

    public void OnClipStoppedPlaying() => selectedRenderer.OrNull()?.SetProgress(0f);

    /// <summary>The renderer of the clip stays, to shrink away.</summary>
    public void OnDeleteClipButtonClicked(MovieClip clip)
    {
        var index = activeClips.IndexOf(clip);
        var renderer = FindRenderer(clip);
        activeClips.RemoveAt(index);
        DeleteClipButtonClicked?.Invoke(clip);
        if (FindNeighbour(renderer!) is { } neighbour)
            SelectClip(neighbour, isPlayMode: false);
        else
            HandleNoMoreClipsLeft();
        Renumber(index);
    }

    public void OnEditClipDurationButtonClicked(MovieClip clip) => ClipDurationPopup.Open(clip, clip.GetDuration());

    public void OnCloneSelectedClipButtonClicked() => CloneSelectedClipButtonClicked?.Invoke();

    public void OnClearClipRequested() => ClearSelectedClipButtonClicked?.Invoke();

    public void HandleNoMoreClipsLeft() => BlankClipRequested?.Invoke();

    protected override void OnCreated()
    {
        editClipHandler = this.Get<EditClipPopupHandler>()!;
        OpenAddClipPopupButton.Clicked.Add(OnAddClipClicked);
        clipRendererPool = new VYX2TemplatePool(ClipTemplate.Root, Transform, ClipsPoolDefaultCapacity);
    }

    protected override void OnFrame()
    {
        if (selectedRenderer.OrNull() is { Clip: { } clip } renderer)
            renderer.SetProgress(clip.Elapsed / clip.GetDuration());
    }

    protected override void OnRemoved()
    {
        if (OpenAddClipPopupButton.IsAlive())
            OpenAddClipPopupButton.Clicked.Remove(OnAddClipClicked);
        clipRendererPool.Clear();
    }

    private ClipItemRenderer? FindRenderer(MovieClip clip) => initializedClipRenderers.Find(renderer => renderer.Clip == clip && !renderer.IsClone);

    private ClipItemRenderer AddRenderer(MovieClip clip)
    {
        activeClips.Add(clip);
        var instance = clipRendererPool.Get();
        instance.Transform.SetParent(ClipsContentPanel, keepWorldPlacement: false);
        instance.Transform.SiblingIndex = ClipsContentPanel.ChildCount - 2;
        var renderer = instance.Get<ClipItemRenderer>()!;
        renderer.Clip = clip;
        if (!renderer.HasInitialized)
        {
            renderer.HasInitialized = true;
            renderer.OnClickedCallback += OnClipClicked;
            renderer.OnLengthChangedCallback += changed => ClipLengthChanged?.Invoke(changed);
            renderer.OnReadyToBeDestroyedCallback += PutCopyOfItemRendererBackIntoPool;
            renderer.DragActivator.OnDragActivated += ActivateClipDragging;
            initializedClipRenderers.Add(renderer);
        }

        Renumber(activeClips.Count - 1);
        return renderer;
    }

    private void Renumber(int from)
    {
        for (var index = from; index < activeClips.Count; index++)
            activeClips[index].OnClipIndexChanged?.Invoke(index);
    }

    /// <summary>Those who are told may have heard it before: they also hear of a second click.</summary>
    private void SelectClip(ClipItemRenderer renderer, bool isPlayMode)
    {
        SetSelectedRenderer(renderer);
        ClipSelected?.Invoke(renderer.Clip!, isPlayMode);
        ClipItemSelected?.Invoke(renderer);
    }

    private void SetSelectedRenderer(ClipItemRenderer renderer)
    {
        if (renderer == selectedRenderer)
            return;

        selectedRenderer.OrNull()?.SetProgress(0f);
        selectedRenderer.OrNull()?.IsSelected(false);
        selectedRenderer = renderer;
        renderer.IsSelected(true);
    }

    /// <summary>To the left, or else to the right. What still shrinks away is no neighbour.</summary>
    private ClipItemRenderer? FindNeighbour(ClipItemRenderer renderer)
    {
        var row = RenderersInRow.ToList();
        var place = row.IndexOf(renderer);
        return row.Take(place).Reverse().Concat(row.Skip(place + 1)).FirstOrDefault(other => other.Clip is { } clip && !other.IsClone && activeClips.Contains(clip));
    }

    private void OnClipClicked(ClipItemRenderer renderer)
    {
        if (renderer.Clip is not { } clip || !activeClips.Contains(clip))
            return;

        ClipItemRendererClicked?.Invoke(renderer);
        SelectClip(renderer, isPlayMode: false);
        editClipHandler.OnClickedItemRenderer(renderer);
    }

    private void OnAddClipClicked()
    {
        AddNewClipButtonClicked?.Invoke();
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_12_AddNewClipButton).Detach("The intro quest did not hear of a new clip");
    }
}

using Engine.UI;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows the clips of a movie in a row and remembers which one is selected. The movie itself is changed by the editor.</summary>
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

    /// <summary>Raised when a clip was removed from the timeline and has to be removed from the movie.</summary>
    public event Action<MovieClip>? DeleteClipButtonClicked;

    public event Action? ClearSelectedClipButtonClicked;

    /// <summary>Raised with the selected clip, and with whether it was selected because the movie has reached it while playing.</summary>
    public event Action<MovieClip, bool>? ClipSelected;

    public event Action<ClipItemRenderer>? ClipItemSelected;

    public event Action? NewClipCreated;

    public event Action<ClipItemRenderer>? ClipLengthChanged;

    /// <summary>Raised when the player has clicked a clip.</summary>
    public event Action<ClipItemRenderer>? ClipItemRendererClicked;

    /// <summary>Raised when the last clip was deleted, because a movie must have at least one.</summary>
    public event Action? BlankClipRequested;

    /// <summary>Raised with the old and the new index of a clip.</summary>
    public event Action<int, int>? ClipOrderChanged;

    public Template ClipTemplate { get; set; } = null!;

    /// <summary>The row of clips. Its last child always stays behind the clips.</summary>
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

    /// <summary>Selects a clip without raising an event.</summary>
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

    /// <summary>Removes a clip. Its renderer stays until it has shrunk to nothing.</summary>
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

    /// <summary>Selects a clip. The events are raised even if it was already selected.</summary>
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

    /// <summary>Finds the clip to select after one was deleted: the next one to the left, or else to the right.</summary>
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

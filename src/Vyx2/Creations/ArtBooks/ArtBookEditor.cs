using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Edits one page, which has a background, at most one song, at most one effect, and any number of other elements.</summary>
public partial class ArtBookEditor : UGCElementsEditor, IUGCEditor
{
    private readonly CancellationTokenSource cancellationTokenSource = new();
    private readonly MemoryUsageCalculator memoryUsageCalculator = new();

    /// <summary>Raised with the element that is selected now, or with null if none is.</summary>
    public event Action<UGCElement?>? TargetUGCElementUpdated;

    public static ArtBookEditor? Instance => FindOpen<ArtBookEditor>();

    public ArtbookConfig ArtbookConfig { get; set; } = null!;

    public UGCElement? BackgroundElement { get; protected set; }

    public bool IsDark => BackgroundElement?.GetModel()?.ItemRelation is BackgroundItemRelation { Dark: true };

    public MusicElement? MusicElement { get; protected set; }

    public EffectElement? EffectElement { get; protected set; }

    /// <summary>The selected element. Background, music and effect can be selected too, but get no selection frame.</summary>
    [NotAuthored]
    public UGCElement? TargetUGCElement
    {
        get => field.OrNull();
        protected set
        {
            if (value == field)
                return;

            field = value;
            LetEscapeDeselect(value is null ? null : Deselect);
            TargetUGCElementUpdated?.Invoke(value);
        }
    }

    public int AvatarCount
    {
        get;
        private set
        {
            field = value;
            AvatarCounterController.Instance?.AvatarCountChanged(value);
        }
    }

    protected ArtBookViewer ArtBookViewer => (ArtBookViewer)Viewer;

    protected CancellationToken EditorToken => cancellationTokenSource.Token;

    /// <summary>Whether the element is the page's background, music or effect, of which a page has only one each.</summary>
    private bool IsSingle(UGCElement element) => element == BackgroundElement || element == MusicElement || element == EffectElement;

    /// <summary>Selects an element for the player. While a new page gets its first elements, only he himself selects one.</summary>
    public void SetSelectedElement(UGCElement element)
    {
        ActivateElement(element);
        if (isCreatingNew)
            return;

        Manipulator.SetSelectedElement(element);
        SetSelection(element);
    }

    /// <summary>The element inside the selection frame; null if none is selected, or if it is the background, the music or the effect.</summary>
    public UGCElement? GetSelectedElement() => Selection.GetSelectedElement();

    public override void SetSelection(UGCElement element)
    {
        if (element is AvatarElement)
        {
            Complete(IntroQuestId.intro_quest_2022_create_3_ClickActor);
            Complete(IntroQuestId.intro_quest_2022_create_13_ClickActorAgain);
            IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_4_SelectAnimationButton);
        }

        // A second click on a selected text begins to edit it; a second click on any other element changes nothing.
        if (element == TargetUGCElement && element is not UGCTextElement && element.GetModel()?.Type != UGCElementType.WidgetText)
            return;

        if (TargetUGCElement is { } former)
            OnElementDeselected(former);
        TargetUGCElement = element;
        if (IsSingle(element))
            Selection.ClearSelection();
        else
            Selection.SetSelection(element);
        OnElementSelected(element);
    }

    public override void Deselect()
    {
        base.Deselect();
        ClearUGCSelection();
        Complete(IntroQuestId.intro_quest_2022_create_21_UnSelectActor);
    }

    public void ClearUGCSelection()
    {
        if (TargetUGCElement is { } former)
            OnElementDeselected(former);
        Selection.ClearSelection();
        TargetUGCElement = null;
    }

    protected virtual void ActivateElement(UGCElement element)
    {
        if (!element.Active)
            element.Active = true;
    }

    /// <summary>Raises <see cref="TargetUGCElementUpdated"/> because the selected element itself has changed.</summary>
    protected void TellTargetUpdated(UGCElement element) => TargetUGCElementUpdated?.Invoke(element);

    protected virtual void OnElementSelected(UGCElement element)
    {
    }

    protected virtual void OnElementDeselected(UGCElement element)
    {
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        CameraController = this.Get<CameraControllerBase>()!;
        ArtBookViewer.OnLoaded += OnLoaded;
        EnableAutoSave();
        this.Listen<SoundPreviewEvent>(HandleSoundPreviewEvent);
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetUpDesk().Detach("The page has no frame");
        AwaitPage().Detach("The page is not shown");
    }

    protected override void OnDestroyed()
    {
        cancellationTokenSource.Cancel();
        cancellationTokenSource.Dispose();
        ArtBookViewer.OnLoaded -= OnLoaded;
        base.OnDestroyed();
    }

    private void Complete(IntroQuestId step) => IntroQuest.TryComplete(Lifetime, step).Detach("The intro quest did not hear of the editor");
}

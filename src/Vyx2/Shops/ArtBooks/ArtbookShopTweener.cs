using Engine.UI;
using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Slides an editor's shop in from the right and out again, and tells the editor how much of the page stays free.</summary>
public sealed class ArtbookShopTweener : Component
{
    private ArtbookShopTweenConfig config = null!;
    private ContainerUI container = null!;
    private Curve curve = null!;
    private float duration;
    private float elapsed;
    private float startX;
    private float destinationX;

    public event Action? OnComplete;

    public bool IsOpen { get; private set; } = true;

    /// <summary>Needed before the first slide.</summary>
    [NotAuthored]
    public UGCSelectionModel UGCSelectionModel { get; set; } = null!;

    /// <summary>Its width is the way that the shop slides.</summary>
    public void SetContainerRefForTweening(ContainerUI containerRef) => container = containerRef;

    public void Open() => BeginTween(isOpen: true, config.TweenInCurve, config.TweenInDuration);

    public void Close() => BeginTween(isOpen: false, config.TweenOutCurve, config.TweenOutDuration);

    public void CloseInstantly()
    {
        Close();
        MoveTo(destinationX);
        Enabled = false;
    }

    public void RepeatLastTween()
    {
        if (IsOpen)
            Open();
        else
            Close();
    }

    public void UpdateUGCSelectionBounderies()
    {
        var covered = ((RectTransform)Transform.Parent!).Width - destinationX;
        UGCSelectionModel.RightBoundary = 1f - (covered / this.GetInParents<Canvas>(includeInactive: true)!.RectTransform.Width);
        UGCSelectionModel.RaiseModelUpdated();
    }

    protected override void OnCreated()
    {
        config = App.Resources.Load<ArtbookShopTweenConfig>("config/ArtbookShopTweenConfig");
        Enabled = false;
    }

    protected override void OnFrame()
    {
        elapsed += App.Clock.DeltaTime;
        var progress = MathF.Min(elapsed / duration, 1f);
        MoveTo(float.Lerp(startX, destinationX, curve.Evaluate(progress)));
        if (progress < 1f)
            return;

        Enabled = false;
        OnComplete?.Invoke();
    }

    private void BeginTween(bool isOpen, Curve along, float seconds)
    {
        (IsOpen, curve, duration, elapsed) = (isOpen, along, seconds, 0f);
        (startX, destinationX) = (RectTransform.AnchoredPosition.X, isOpen ? 0f : container.RectTransform.Width);
        UpdateUGCSelectionBounderies();
        Enabled = true;
    }

    private void MoveTo(float x) => RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { X = x };
}

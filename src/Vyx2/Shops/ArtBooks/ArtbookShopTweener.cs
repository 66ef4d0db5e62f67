using Engine.UI;
using Vyx2.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Slides an editor's shop in from the right and out again, and tells the editor how much of the page stays free.</summary>
public sealed class ArtbookShopTweener : Component
{
    private const string WhatSlidesOut = "7dd5eb5a-94ba-4d0b-9ee8-c31787c0f1e2";

    private ArtbookShopTweenConfig config = null!;
    private ContainerUI container = null!;
    private Curve curve = null!;
    private float duration;
    private float elapsed;
    private float startX;
    private float destinationX;

    public event Action? OnComplete;

    public bool IsOpen { get; private set; } = true;

    private float Shift => IsOpen ? 0f : container.RectTransform.Width;

    /// <summary>Receives the size of the free part of the page. Must be set before the shop first slides.</summary>
    [NotAuthored]
    public UGCSelectionModel UGCSelectionModel { get; set; } = null!;

    /// <summary>Adds a tweener to a shop that was opened in the container for shops.</summary>
    public static ArtbookShopTweener AddTo(ShopController shop, UGCSelectionModel selectionModel)
    {
        var tweener = shop.SceneObject.AddComponent<ArtbookShopTweener>();
        tweener.UGCSelectionModel = selectionModel;
        tweener.SetContainerRefForTweening(shop.Part<ContainerUI>(WhatSlidesOut));
        tweener.UpdateUGCSelectionBounderies();
        return tweener;
    }

    /// <summary>Sets the container whose width is the distance that the shop slides.</summary>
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
        var place = (RectTransform)Transform.Parent!;
        var screen = this.GetInParents<Canvas>(includeInactive: true)!.RectTransform;

        // In a portrait window the shop lies below the page, not beside it.
        var isBelow = IsOpen && App.Screen.Height > App.Screen.Width;
        UGCSelectionModel.RightBoundary = isBelow ? 1f : 1f - ((place.Width - Shift) / screen.Width);
        UGCSelectionModel.BottomBoundary = isBelow ? place.Height / screen.Height : 0f;
        UGCSelectionModel.RaiseModelUpdated();
    }

    protected override void OnCreated()
    {
        config = App.Resources.Load<ArtbookShopTweenConfig>("config/ArtbookShopTweenConfig");
        Enabled = false;
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    protected override void OnRemoved() => Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;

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
        IsOpen = isOpen;
        curve = along;
        duration = seconds;
        elapsed = 0f;
        (startX, destinationX) = (RectTransform.AnchoredPosition.X, Shift);
        UpdateUGCSelectionBounderies();
        Enabled = true;
    }

    /// <summary>Adapts to a new window size, which changes both the free part of the page and the distance that the shop slides.</summary>
    private void OnDimensionsChanged(PixelSize size)
    {
        if (!IsOpen)
            CloseInstantly();
        else
            UpdateUGCSelectionBounderies();
    }

    private void MoveTo(float x) => RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { X = x };
}

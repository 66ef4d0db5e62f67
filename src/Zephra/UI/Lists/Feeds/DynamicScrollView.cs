using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// A feed of lines of different heights that arrive at the bottom, such as a chat. It keeps only the newest lines. While the
/// reader is at the bottom, it scrolls to each new line; while he reads further up, it does not move.
/// </summary>
public class DynamicScrollView : Component, IDragHandler, IWheelHandler
{
    private const float LongestStep = 0.9f;

    /// <summary>If the pointer has been still for longer than this many seconds when it lets go, the feed does not glide on.</summary>
    private const double LongestPauseBeforeGlide = 0.1;

    private AddOnlyFixedSizedFloatingOffsetBuffer<IDynamicScrollViewElement>? scrollViewElements;
    private float totalScrollableVirtualHeight;
    private float fittedMaskHeight;
    private float virtualScrollValue;
    private float velocity;
    private float deceleration;
    private float lastDrag;
    private double lastDragTime;
    private int minShownElementIndex;
    private int maxShownElementIndex;
    private bool hasWokenUp;

    /// <summary>The window through which the lines are seen. Its vertical coordinates must begin at its upper edge.</summary>
    public RectTransform VisibleElementsMask { get; set; } = null!;

    /// <summary>The parent of the renderers.</summary>
    public RectTransform Content { get; set; } = null!;

    /// <summary>Visible only while there are no lines.</summary>
    public SceneObject? EmptyNote { get; set; }

    public float PaddingTop { get; set; } = 10f;

    public float ElementSpacing { get; set; }

    /// <summary>If the view is no further than this from the end, it counts as being at the end.</summary>
    public float FullyScrolledDownThreshold { get; set; } = 0.01f;

    /// <summary>Canvas units per notch of the mouse wheel.</summary>
    public float ScrollWheelPower { get; set; } = 5f;

    /// <summary>Canvas units per pixel of a drag.</summary>
    public float DragPower { get; set; } = 5f;

    public float MinInertiaDuration { get; set; } = 0.2f;

    public float MaxInertiaDuration { get; set; } = 1.5f;

    /// <summary>In canvas units per frame.</summary>
    public float MinInertiaVelocity { get; set; } = 1f;

    public float MaxInertiaVelocity { get; set; } = 400f;

    /// <summary>The number of lines that are kept. It cannot change after the first line was added.</summary>
    public int MaxStoredElements { get; set; } = 16;

    public bool IsActive => SceneObject.ActiveInHierarchy;

    [NotAuthored]
    public int MinShownElementIndex
    {
        get => minShownElementIndex;
        private set => minShownElementIndex = Math.Clamp(value, 0, Elements.Count);
    }

    [NotAuthored]
    public int MaxShownElementIndex
    {
        get => maxShownElementIndex;
        private set => maxShownElementIndex = Math.Clamp(value, minShownElementIndex, Elements.Count);
    }

    [NotAuthored]
    public float VirtualScrollValue
    {
        get => virtualScrollValue;
        private set => virtualScrollValue = Math.Clamp(value, MinVirtualScrollValue, MaxVirtualScrollValue);
    }

    public float MaxVirtualScrollValue => MathF.Max(totalScrollableVirtualHeight - VisibleElementsMaskHeight, MinVirtualScrollValue);

    /// <summary>The scroll value of the oldest line that is kept. It grows when older lines are removed.</summary>
    [NotAuthored]
    public float MinVirtualScrollValue { get; private set; }

    public float VisibleElementsMaskHeight => VisibleElementsMask.Height;

    private AddOnlyFixedSizedFloatingOffsetBuffer<IDynamicScrollViewElement> Elements => scrollViewElements ??= new(MaxStoredElements);

    public void AddElement(IDynamicScrollViewElement newElement)
    {
        FollowMask();
        var wasAtEnd = MathF.Abs(VirtualScrollValue - MaxVirtualScrollValue) <= FullyScrolledDownThreshold;
        var isFirst = Elements.Count == 0;
        if (isFirst)
        {
            totalScrollableVirtualHeight += PaddingTop;
            EmptyNote?.SetActive(false);
        }

        newElement.Initialize(new Vector2(0f, -totalScrollableVirtualHeight));
        if (IsActive)
        {
            newElement.Show();
            newElement.CalculateSize();
        }

        if (Elements.Add(newElement, out var oldest))
            Drop(oldest!);
        if (!IsActive)
            return;

        totalScrollableVirtualHeight += newElement.Size.Y + ElementSpacing;
        if (wasAtEnd || isFirst)
            MaxShownElementIndex = Elements.Count - 1;
        else
            newElement.Hide();
        VirtualScrollValue = wasAtEnd ? MaxVirtualScrollValue : VirtualScrollValue;
        UpdateElements(newElementsMayAppearDown: true, newElementsMayAppearUp: false);
    }

    public void Clear()
    {
        DisposeElements();
        EmptyNote?.SetActive(true);
        totalScrollableVirtualHeight = 0f;
        MinVirtualScrollValue = 0f;
        virtualScrollValue = 0f;
        (minShownElementIndex, maxShownElementIndex) = (0, 0);
    }

    public virtual void OnDragPrepared(PointerEvent e) => OnDragBegan(e);

    public virtual void OnDragBegan(PointerEvent e)
    {
        if (e.IsPrimary)
            velocity = 0f;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!e.IsPrimary)
            return;

        (lastDrag, lastDragTime) = (e.Delta.Y * DragPower, App.Clock.Time);
        TryScroll(lastDrag);
    }

    public virtual void OnDragEnded(PointerEvent e)
    {
        if (!e.IsPrimary)
            return;

        (velocity, deceleration) = (0f, 0f);
        var speed = MathF.Min(MathF.Abs(lastDrag), MaxInertiaVelocity);
        if (speed < MinInertiaVelocity || App.Clock.Time - lastDragTime > LongestPauseBeforeGlide)
            return;

        var share = MaxInertiaVelocity == MinInertiaVelocity ? 0f : Maths.InverseLerp(MinInertiaVelocity, MaxInertiaVelocity, speed);
        velocity = MathF.CopySign(speed, lastDrag);
        deceleration = velocity / Maths.LerpUnclamped(MinInertiaDuration, MaxInertiaDuration, share);
    }

    public virtual void OnWheel(PointerEvent e)
    {
        velocity = 0f;
        TryScroll(-e.Wheel.Y * ScrollWheelPower);
    }

    protected override void OnEnabled() => hasWokenUp = true;

    protected override void OnDisabled()
    {
        velocity = 0f;
        for (var i = MinShownElementIndex; i <= MaxShownElementIndex && i < Elements.Count; i++)
            Elements[i].Hide();
    }

    protected override void OnLateFrame()
    {
        if (hasWokenUp)
            ShowNewest();
        FollowMask();
        ResizeChangedElements();
        Glide();
        SoftEnds.Fade(VisibleElementsMask.GetOrAdd<RectMask>(), isSideways: false, VirtualScrollValue - MinVirtualScrollValue, MaxVirtualScrollValue - VirtualScrollValue);
    }

    protected override void OnRemoved() => DisposeElements();

    private void Drop(IDynamicScrollViewElement oldest)
    {
        oldest.Hide();
        MinShownElementIndex--;
        MaxShownElementIndex--;
        if (oldest.HasSize)
            MinVirtualScrollValue += oldest.Size.Y + ElementSpacing;
        oldest.Dispose();
    }

    private void DisposeElements()
    {
        for (var i = 0; i < Elements.Count; i++)
            Elements[i].Dispose();
        Elements.Clear();
    }

    /// <summary>Fills the window from the bottom. This has to wait until the objects below the view are active too.</summary>
    private void ShowNewest()
    {
        hasWokenUp = false;
        VirtualScrollValue = MaxVirtualScrollValue;
        MinShownElementIndex = Elements.Count;
        MaxShownElementIndex = Elements.Count;
        UpdateElements(newElementsMayAppearDown: false, newElementsMayAppearUp: true);
    }

    /// <summary>Adapts to a new height of the window. If the newest line was visible, it stays visible.</summary>
    private void FollowMask()
    {
        if (!IsActive || VisibleElementsMaskHeight == fittedMaskHeight)
            return;

        var wasAtEnd = VirtualScrollValue >= totalScrollableVirtualHeight - fittedMaskHeight - FullyScrolledDownThreshold;
        fittedMaskHeight = VisibleElementsMaskHeight;
        VirtualScrollValue = wasAtEnd ? MaxVirtualScrollValue : VirtualScrollValue;
        UpdateElements(newElementsMayAppearDown: true, newElementsMayAppearUp: true);
    }

    private void Glide()
    {
        if (MathF.Abs(velocity) <= MinInertiaVelocity)
            return;

        TryScroll(velocity);
        var slower = velocity - deceleration * App.Clock.DeltaTime;
        velocity = MathF.Sign(slower) == MathF.Sign(velocity) ? slower : 0f;
    }

    private void TryScroll(float delta)
    {
        if (totalScrollableVirtualHeight <= VisibleElementsMaskHeight)
            return;

        var most = LongestStep * VisibleElementsMaskHeight;
        VirtualScrollValue += Math.Clamp(delta, -most, most);
        UpdateElements(newElementsMayAppearDown: delta > 0f, newElementsMayAppearUp: delta <= 0f);
    }

    private void UpdateElements(bool newElementsMayAppearDown, bool newElementsMayAppearUp)
    {
        if (newElementsMayAppearDown)
        {
            ShowMoreAtBottom();
            HideMoreAtTop();
        }

        if (newElementsMayAppearUp)
        {
            ShowMoreAtTop();
            HideMoreAtBottom();
        }

        RepositionElements();
    }

    private bool ShouldShowElement(IDynamicScrollViewElement element)
    {
        var area = element.VirtualOverlapRect;
        var mask = VisibleElementsMask.Area;

        // A line without a height lies exactly on the edge. Without this margin it would never be shown and measured.
        var margin = element.HasSize ? 0f : 1f;
        return area.YMax + VirtualScrollValue > mask.YMin - margin && area.YMin + VirtualScrollValue < mask.YMax + margin &&
            area.XMax > mask.XMin - margin && area.XMin < mask.XMax + margin;
    }

    private void ShowMoreAtBottom()
    {
        for (var i = MaxShownElementIndex; i < Elements.Count && ShouldShowElement(Elements[i]); i++)
        {
            MaxShownElementIndex = i;
            ShowAt(i);
        }
    }

    private void HideMoreAtTop()
    {
        for (var i = MinShownElementIndex; i < Elements.Count && !ShouldShowElement(Elements[i]); i++)
        {
            MinShownElementIndex = i + 1;
            Elements[i].Hide();
        }
    }

    private void ShowMoreAtTop()
    {
        for (var i = MinShownElementIndex - 1; i >= 0 && ShouldShowElement(Elements[i]); i--)
        {
            ShowAt(i);
            MinShownElementIndex = i;
        }
    }

    private void HideMoreAtBottom()
    {
        for (var i = Math.Min(MaxShownElementIndex, Elements.Count - 1); i >= 0 && !ShouldShowElement(Elements[i]); i--)
        {
            MaxShownElementIndex = i - 1;
            Elements[i].Hide();
        }
    }

    private void ShowAt(int index)
    {
        Elements[index].Show();
        if (!Elements[index].HasSize)
            ResizeElementAtIndex(index);
    }

    private void RepositionElements()
    {
        for (var i = MinShownElementIndex; i <= MaxShownElementIndex && i < Elements.Count; i++)
        {
            if (Elements[i].IsShown)
                Elements[i].SetPosition(Elements[i].VirtualPosition + new Vector2(0f, VirtualScrollValue));
        }
    }

    private void ResizeChangedElements()
    {
        var hasResized = false;
        for (var i = MinShownElementIndex; i <= MaxShownElementIndex && i < Elements.Count; i++)
        {
            if (i < MinShownElementIndex || !Elements[i].NeedsResizing || !Elements[i].IsShown)
                continue;

            ResizeElementAtIndex(i);
            hasResized = true;
            ShowMoreAtTop();
            HideMoreAtBottom();
            ShowMoreAtBottom();
            HideMoreAtTop();
        }

        if (hasResized)
            RepositionElements();
    }

    /// <summary>Measures a line again and moves those below it. The view moves too, so that they stay in place on the screen.</summary>
    private void ResizeElementAtIndex(int index)
    {
        var element = Elements[index];
        var before = element.HasSize ? element.Size.Y : -ElementSpacing;
        element.CalculateSize();
        var delta = element.Size.Y - before;
        totalScrollableVirtualHeight += delta;
        for (var i = index + 1; i < Elements.Count; i++)
            Elements[i].VirtualPosition -= new Vector2(0f, delta);
        VirtualScrollValue += delta;
    }
}

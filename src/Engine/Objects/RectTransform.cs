using System.Numerics;
using Engine.UI;

namespace Engine;

/// <summary>The transform of an object with a size. Anchors tie its position and size to the rectangle of its parent.</summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100f);
    private float depth;
    private Vector2 size;
    private Vector2 place;
    private Vector2 notifiedSize = new(float.NaN);
    private Vector2 arrangedSize = new(float.NaN);
    private Vector3 arrangedScale;
    private bool isQueued;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The position of the pivot relative to its anchor point.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Set(ref anchoredPosition, value);
    }

    /// <summary>The same as <see cref="AnchoredPosition"/>, with the distance from the parent's plane as z.</summary>
    public Vector3 AnchoredPosition3D
    {
        get => new(anchoredPosition, depth);
        set
        {
            if (value == AnchoredPosition3D)
                return;

            (anchoredPosition, depth) = (new Vector2(value.X, value.Y), value.Z);
            Invalidate();
        }
    }

    /// <summary>The size minus the distance between the anchors. If both anchors are at the same point, it is the size itself.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The position of the lower-left corner relative to the lower-left anchor. Setting it does not move the upper-right corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The rectangle in the object's own space, in which the pivot is the origin.</summary>
    public Rect Area
    {
        get
        {
            Refresh();
            return new Rect(-pivot * size, size);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return new Vector3(place, depth);
        }
        set
        {
            var moved = new Vector2(value.X, value.Y) - AnchorPoint();
            if (moved == anchoredPosition && value.Z == depth)
                return;

            anchoredPosition = moved;
            depth = value.Z;
            Invalidate();
        }
    }

    private LayoutGroup? Group => Parent?.SceneObject.LayoutGroup;

    /// <summary>Makes the rectangle fill its parent and resize with it, except for the given margins.</summary>
    public void Stretch(float left = 0f, float bottom = 0f, float right = 0f, float top = 0f)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    /// <summary>Sets the width (axis 0) or the height (axis 1), whatever the anchors are.</summary>
    public void SetSize(int axis, float value)
    {
        var parentSize = ParentArea().Size;
        var delta = sizeDelta;
        delta[axis] = value - parentSize[axis] * (anchorMax[axis] - anchorMin[axis]);
        SizeDelta = delta;
    }

    public void SetSize(Vector2 value)
    {
        SetSize(0, value.X);
        SetSize(1, value.Y);
    }

    /// <summary>Gets the corners in the order lower-left, upper-left, upper-right, lower-right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var area = Area;
        var toWorld = LocalToWorld;
        corners[0] = Vector3.Transform(new Vector3(area.XMin, area.YMin, 0f), toWorld);
        corners[1] = Vector3.Transform(new Vector3(area.XMin, area.YMax, 0f), toWorld);
        corners[2] = Vector3.Transform(new Vector3(area.XMax, area.YMax, 0f), toWorld);
        corners[3] = Vector3.Transform(new Vector3(area.XMax, area.YMin, 0f), toWorld);
    }

    internal override void TakePlacement(Transform other)
    {
        if (other is RectTransform rect)
        {
            anchorMin = rect.anchorMin;
            anchorMax = rect.anchorMax;
            pivot = rect.pivot;
            anchoredPosition = rect.anchoredPosition;
            sizeDelta = rect.sizeDelta;
            depth = rect.depth;
        }

        base.TakePlacement(other);
    }

    /// <summary>Makes sure that the components are notified before the next layout if the size has changed.</summary>
    internal void QueueChange()
    {
        if (isQueued || !(SceneObject.Listens(ComponentHooks.RectChanged) || Group is not null))
            return;

        isQueued = true;
        App.Stage.RectChanges.Add(this);
    }

    internal void NotifyIfResized()
    {
        isQueued = false;
        if (IsDestroyed || !SceneObject.ActiveInHierarchy)
            return;

        if (Size != notifiedSize)
        {
            notifiedSize = size;
            SceneObject.Notify(ComponentHooks.RectChanged);
        }

        if (!IsDestroyed && Group is { } group)
            group.Check(this, resized: Size != arrangedSize, rescaled: LocalScale != arrangedScale);
    }

    /// <summary>Remembers the size and scale with which the parent's layout group has placed this rectangle, to notice later changes.</summary>
    internal void MarkArranged() => (arrangedSize, arrangedScale) = (Size, LocalScale);

    protected override void OnInvalidated() => QueueChange();

    protected override void OnRefresh()
    {
        var parentArea = ParentArea();
        size = parentArea.Size * (anchorMax - anchorMin) + sizeDelta;
        place = AnchorPoint(parentArea) + anchoredPosition;
    }

    private Rect ParentArea() => (Parent as RectTransform)?.Area ?? Rect.Zero;

    private Vector2 AnchorPoint() => AnchorPoint(ParentArea());

    private Vector2 AnchorPoint(Rect parentArea) => parentArea.At(anchorMin + (anchorMax - anchorMin) * pivot);

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        field = value;
        Invalidate();
    }
}

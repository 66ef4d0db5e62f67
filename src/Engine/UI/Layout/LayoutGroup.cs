using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Places the children of its object. Subclasses measure them in <see cref="MeasureChildren"/> and
/// place them in <see cref="PlaceChildren"/>, first horizontally (axis 0), then vertically (axis 1).
/// </summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    private readonly List<RectTransform> children = [];
    private readonly (float Min, float Preferred, float Flexible)[] input = new (float, float, float)[2];
    private Vector2 arrangedSize = new(float.NaN);
    private Padding padding;
    private ChildAlignment alignment;

    public Padding Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    public ChildAlignment Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    /// <summary>The active children that take part in the layout, in their order.</summary>
    protected IReadOnlyList<RectTransform> LayoutChildren => children;

    /// <summary>Whether the scale of a child affects the positions of the others.</summary>
    protected virtual bool UsesChildScale => false;

    public float MinSize(int axis) => input[axis].Min;

    public float PreferredSize(int axis) => input[axis].Preferred;

    public float FlexibleSize(int axis) => input[axis].Flexible;

    void ILayoutElement.Measure(int axis)
    {
        if (axis == 0)
            Collect();
        MeasureChildren(axis);
    }

    void ILayoutController.Arrange(int axis)
    {
        PlaceChildren(axis);
        if (axis == 0)
            return;

        arrangedSize = RectTransform.Size;
        foreach (var child in children)
            child.MarkArranged();
    }

    /// <summary>Called before layout for a child that may have changed since it was placed. Requests a new layout if that matters.</summary>
    internal void Check(RectTransform child, bool resized, bool rescaled)
    {
        if (!resized && !(rescaled && UsesChildScale))
            return;

        child.MarkArranged();
        MarkStale();
    }

    protected internal override void OnAttached()
    {
        SceneObject.MakeRect();
        SceneObject.LayoutGroup = this;
    }

    /// <summary>Computes the sizes that the group itself wants and stores them with <see cref="SetInput"/>.</summary>
    protected abstract void MeasureChildren(int axis);

    protected abstract void PlaceChildren(int axis);

    protected void SetInput(int axis, float min, float preferred, float flexible) => input[axis] = (min, preferred, flexible);

    /// <summary>The distance from the left or the top at which content of the given length begins, including the padding.</summary>
    protected float StartOffset(int axis, float length)
    {
        var surplus = RectTransform.Size[axis] - length - padding.Along(axis);
        return (axis == 0 ? padding.Left : padding.Top) + surplus * AlignmentAlong(axis);
    }

    /// <summary>The alignment along an axis: 0 for left or top, 1 for right or bottom.</summary>
    protected float AlignmentAlong(int axis) => (axis == 0 ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;

    /// <summary>Places a child at a distance from the left or, for axis 1, from the top. Its size stays the same.</summary>
    protected static void Place(RectTransform child, int axis, float distance) => Place(child, axis, distance, child.Size[axis]);

    /// <summary>Places a child and sets its size. The scale affects the distance between the child's edge and its pivot.</summary>
    protected static void Place(RectTransform child, int axis, float distance, float size, float scale = 1f)
    {
        child.AnchorMin = child.AnchorMax = Vector2.UnitY;
        var (delta, position) = (child.SizeDelta, child.AnchoredPosition);
        delta[axis] = size;
        position[axis] = axis == 0
            ? distance + size * child.Pivot.X * scale
            : -distance - size * (1f - child.Pivot.Y) * scale;
        (child.SizeDelta, child.AnchoredPosition) = (delta, position);
    }

    /// <summary>Stores a setting and requests a new layout if the value has changed.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkStale();
    }

    protected void MarkStale()
    {
        if (IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }

    protected override void OnEnabled() => MarkStale();

    protected override void OnDisabled()
    {
        if (RectTransform.Parent is RectTransform parent)
            App.Layout.MarkForRebuild(parent);
    }

    protected override void OnChildrenChanged() => MarkStale();

    protected override void OnRectChanged()
    {
        if (RectTransform.Size != arrangedSize)
            MarkStale();
    }

    protected override void Release()
    {
        SceneObject.LayoutGroup = null;
        base.Release();
    }

    private void Collect()
    {
        children.Clear();
        var all = Transform.Children;
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i] is RectTransform { SceneObject.ActiveInHierarchy: true } child && !IsIgnored(child))
                children.Add(child);
        }
    }

    private static bool IsIgnored(RectTransform child)
    {
        var components = child.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutIgnorer { IgnoresLayout: true } && components[i].Enabled)
                return true;
        }

        return false;
    }
}

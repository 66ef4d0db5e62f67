using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Places the children of its object. A group of one's own measures them in <see cref="MeasureChildren"/> and places
/// them in <see cref="PlaceChildren"/>, first across (axis 0), then up (axis 1).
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

    /// <summary>Active children that take part in layout, in their order.</summary>
    protected IReadOnlyList<RectTransform> LayoutChildren => children;

    /// <summary>Whether the scale of children changes where others go.</summary>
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

    /// <summary>Called before layout for a child that may have changed since it was placed.</summary>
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

    /// <summary>Works out what the group itself wants, with <see cref="SetInput"/>.</summary>
    protected abstract void MeasureChildren(int axis);

    protected abstract void PlaceChildren(int axis);

    protected void SetInput(int axis, float min, float preferred, float flexible) => input[axis] = (min, preferred, flexible);

    /// <summary>The distance from the left or the top at which content of a given length begins, padding included.</summary>
    protected float StartOffset(int axis, float length)
    {
        var surplus = RectTransform.Size[axis] - length - padding.Along(axis);
        return (axis == 0 ? padding.Left : padding.Top) + surplus * AlignmentAlong(axis);
    }

    /// <summary>0 for left or top, 1 for right or bottom.</summary>
    protected float AlignmentAlong(int axis) => (axis == 0 ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;

    /// <summary>Puts a child at a distance from the left or, downwards, from the top. Its size stays.</summary>
    protected static void Place(RectTransform child, int axis, float distance) => Place(child, axis, distance, child.Size[axis]);

    /// <summary>Gives a child a size, too. A scale counts for the distance between its edge and its pivot.</summary>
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

    /// <summary>Stores a setting and has the group laid out again, if it is a new one.</summary>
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

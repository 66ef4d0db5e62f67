namespace Engine.UI;

/// <summary>Places children one after the other along an axis; see <see cref="RowGroup"/> and <see cref="ColumnGroup"/>.</summary>
public abstract class LineGroup : LayoutGroup
{
    private float spacing;
    private bool controlsWidth = true;
    private bool controlsHeight = true;
    private bool expandsWidth = true;
    private bool expandsHeight = true;
    private bool scalesWidth;
    private bool scalesHeight;

    /// <summary>The gap between neighbours. If it is negative, they overlap.</summary>
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Whether the group sets the width of its children to what they want; otherwise they keep their own.</summary>
    public bool ControlsWidth
    {
        get => controlsWidth;
        set => Set(ref controlsWidth, value);
    }

    public bool ControlsHeight
    {
        get => controlsHeight;
        set => Set(ref controlsHeight, value);
    }

    /// <summary>Whether every child gets at least an equal share of the width that is left over.</summary>
    public bool ExpandsWidth
    {
        get => expandsWidth;
        set => Set(ref expandsWidth, value);
    }

    public bool ExpandsHeight
    {
        get => expandsHeight;
        set => Set(ref expandsHeight, value);
    }

    /// <summary>Whether the scale of a child counts for its width, so that a growing child pushes its neighbours aside.</summary>
    public bool ScalesWidth
    {
        get => scalesWidth;
        set => Set(ref scalesWidth, value);
    }

    public bool ScalesHeight
    {
        get => scalesHeight;
        set => Set(ref scalesHeight, value);
    }

    protected override bool UsesChildScale => scalesWidth || scalesHeight;

    /// <summary>The axis along which the children are lined up.</summary>
    protected abstract int LineAxis { get; }

    private float Gaps => spacing * Math.Max(0, LayoutChildren.Count - 1);

    protected override void MeasureChildren(int axis)
    {
        var total = default(Wish);
        foreach (var child in LayoutChildren)
        {
            var wish = WishOf(child, axis) * ScaleOf(child, axis);
            total = axis == LineAxis ? total + wish : Wish.Largest(total, wish);
        }

        var around = (float)Padding.Along(axis);
        if (axis == LineAxis)
            around += Gaps;
        SetInput(axis, total.Min + around, total.Preferred + around, total.Flexible);
    }

    protected override void PlaceChildren(int axis)
    {
        if (axis == LineAxis)
            PlaceAlong(axis);
        else
            PlaceAcross(axis);
    }

    private void PlaceAlong(int axis)
    {
        var size = RectTransform.Size[axis];
        var (min, preferred, flexible) = (MinSize(axis), PreferredSize(axis), FlexibleSize(axis));
        var surplus = MathF.Max(0f, size - preferred);
        var perShare = flexible > 0f ? surplus / flexible : 0f;
        var generosity = Maths.InverseLerp(min, preferred, size);

        // If no child takes the surplus, the line keeps its preferred length and is aligned as a whole.
        var at = StartOffset(axis, flexible > 0f || surplus == 0f ? size - Padding.Along(axis) : preferred - Padding.Along(axis));
        foreach (var child in LayoutChildren)
        {
            var wish = WishOf(child, axis);
            var scale = ScaleOf(child, axis);
            var room = Maths.LerpUnclamped(wish.Min, wish.Preferred, generosity) + wish.Flexible * perShare;
            PlaceIn(child, axis, at, room, scale);
            at += room * scale + spacing;
        }
    }

    private void PlaceAcross(int axis)
    {
        var inner = RectTransform.Size[axis] - Padding.Along(axis);
        foreach (var child in LayoutChildren)
        {
            var wish = WishOf(child, axis);
            var scale = ScaleOf(child, axis);
            var most = wish.Flexible > 0f ? MathF.Max(wish.Min, RectTransform.Size[axis]) : wish.Preferred;
            var room = Math.Clamp(inner, wish.Min, most);
            PlaceIn(child, axis, StartOffset(axis, room * scale), room, scale);
        }
    }

    private void PlaceIn(RectTransform child, int axis, float at, float room, float scale)
    {
        if (Controls(axis))
            Place(child, axis, at, room, scale);
        else
            Place(child, axis, at + (room - child.Size[axis]) * AlignmentAlong(axis) * scale, child.Size[axis], scale);
    }

    private bool Controls(int axis) => axis == 0 ? controlsWidth : controlsHeight;

    private float ScaleOf(RectTransform child, int axis) => (axis == 0 ? scalesWidth : scalesHeight) ? child.LocalScale[axis] : 1f;

    private Wish WishOf(RectTransform child, int axis)
    {
        var own = child.Size[axis];
        var wish = Controls(axis)
            ? new Wish(LayoutSizes.Min(child, axis), LayoutSizes.Preferred(child, axis), LayoutSizes.Flexible(child, axis))
            : new Wish(own, own, 0f);
        return (axis == 0 ? expandsWidth : expandsHeight) ? wish with { Flexible = MathF.Max(1f, wish.Flexible) } : wish;
    }

    private readonly record struct Wish(float Min, float Preferred, float Flexible)
    {
        public static Wish operator +(Wish a, Wish b) => new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);

        public static Wish operator *(Wish wish, float scale) => new(wish.Min * scale, wish.Preferred * scale, wish.Flexible * scale);

        public static Wish Largest(Wish a, Wish b) =>
            new(MathF.Max(a.Min, b.Min), MathF.Max(a.Preferred, b.Preferred), MathF.Max(a.Flexible, b.Flexible));
    }
}

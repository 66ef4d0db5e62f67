using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// Places children in equal cells, which share the space across the grid and have the proportions of the first child. With an
/// offset, a few children can represent any part of a long list.
/// </summary>
public abstract class GridLayout : LayoutGroup
{
    private Vector2 spacing;
    private Vector2 offset;
    private ConstraintType constraint;
    private int constraintCount = 1;
    private float overrideAspectRatio;

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    public ConstraintType Constraint
    {
        get => constraint;
        set => Set(ref constraint, value);
    }

    public int ConstraintCount
    {
        get => constraintCount;
        set => Set(ref constraintCount, Math.Max(1, value));
    }

    /// <summary>The number of columns and rows that are left free before the first child.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => Set(ref offset, value);
    }

    /// <summary>Width of a cell divided by its height; 0 uses the proportions of the first child.</summary>
    public float OverrideAspectRatio
    {
        get => overrideAspectRatio;
        set => Set(ref overrideAspectRatio, value);
    }

    /// <summary>Zero if there is no child to measure.</summary>
    public Vector2 CellSize { get; private set; }

    public float AspectRatio { get; private set; } = 1f;

    public float ActiveAspectRatio => overrideAspectRatio > 0f ? overrideAspectRatio : AspectRatio;

    /// <summary>The axis along which the grid grows.</summary>
    protected int LineAxis => constraint == ConstraintType.FixedRowCount ? 0 : 1;

    protected override void MeasureChildren(int axis)
    {
        if (axis == 0)
            MeasureCell();
        SetInput(axis, LengthOf(axis), LengthOf(axis), -1f);

        float LengthOf(int along) => Length(along, along == LineAxis ? LinesFor(LayoutChildren.Count) : constraintCount);
    }

    protected override void PlaceChildren(int axis)
    {
        var count = LayoutChildren.Count;
        if (count == 0)
            return;

        var step = CellSize[axis] + spacing[axis];
        var cells = axis == LineAxis ? LinesFor(count) : Math.Min(constraintCount, count);
        var start = StartOffset(axis, step * cells - spacing[axis]);
        for (var i = 0; i < count; i++)
        {
            var cell = axis == LineAxis ? i / constraintCount : i % constraintCount;
            Place(LayoutChildren[i], axis, start + step * (offset[axis] + cell), CellSize[axis]);
        }
    }

    /// <summary>The length of a number of cells along an axis, including the padding.</summary>
    protected float Length(int axis, int cells) => Padding.Along(axis) + (CellSize[axis] + spacing[axis]) * cells - spacing[axis];

    protected int LinesFor(int children) => (children + constraintCount - 1) / constraintCount;

    private void MeasureCell()
    {
        if (LayoutChildren.Count == 0)
        {
            CellSize = Vector2.Zero;
            return;
        }

        var first = LayoutChildren[0].Size;
        if (first is { X: > 0f, Y: > 0f })
            AspectRatio = first.X / first.Y;

        var across = 1 - LineAxis;
        var share = (RectTransform.Size[across] - Padding.Along(across) - spacing[across] * (constraintCount - 1)) / constraintCount;
        CellSize = across == 0 ? new Vector2(share, share / ActiveAspectRatio) : new Vector2(share * ActiveAspectRatio, share);
    }
}

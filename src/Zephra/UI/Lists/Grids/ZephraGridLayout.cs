namespace Zephra.UI;

/// <summary>A grid that can adapt its length to the number of its children, or to a number set by code.</summary>
public sealed class ZephraGridLayout : GridLayout
{
    private bool fitToChildren;
    private int overrideChildCount = -1;

    /// <summary>Raised when the cells have been measured.</summary>
    public event Action? LayoutUpdated;

    public bool FitToChildren
    {
        get => fitToChildren;
        set => Set(ref fitToChildren, value);
    }

    /// <summary>Used instead of the number of children if it is at least 1.</summary>
    public int OverrideChildCount
    {
        get => overrideChildCount;
        set => Set(ref overrideChildCount, value);
    }

    protected override void MeasureChildren(int axis)
    {
        base.MeasureChildren(axis);
        if (axis != 0)
            return;

        if (fitToChildren)
        {
            var size = RectTransform.SizeDelta;
            size[LineAxis] = Length(LineAxis, LinesFor(overrideChildCount >= 1 ? overrideChildCount : Transform.ChildCount));
            RectTransform.SizeDelta = size;
        }

        Receivers.Tell(LayoutUpdated, static receiver => receiver());
    }
}

/*
 * Resizes its own rectangle, separately for each axis, to the minimum or preferred size that
 * LayoutSizes reports. Arrange remembers the size it leaves behind, and OnRectChanged requests a
 * new layout only when the rectangle differs from it.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Gives the rectangle of its object the size that its content wants.</summary>
public sealed class SizeFitter : Component, ILayoutSelfController
{
    private FitMode horizontal;
    private FitMode vertical;
    /// <summary>
    /// NaN equals nothing, so before the first Arrange any change of the rectangle requests a
    /// layout.
    /// </summary>
    private Vector2 fittedSize = new(float.NaN);

    public FitMode Horizontal
    {
        get => horizontal;
        set => Set(ref horizontal, value);
    }

    public FitMode Vertical
    {
        get => vertical;
        set => Set(ref vertical, value);
    }

    public void Arrange(int axis)
    {
        var mode = axis == 0 ? horizontal : vertical;
        if (mode != FitMode.Off)
            RectTransform.SetSize(axis, mode == FitMode.Min ? LayoutSizes.Min(RectTransform, axis) : LayoutSizes.Preferred(RectTransform, axis));
        // Stored even if this axis is off, because the comparison in OnRectChanged covers both
        // axes.
        fittedSize = RectTransform.Size;
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected override void OnEnabled() => App.Layout.MarkForRebuild(RectTransform);

    protected override void OnRectChanged()
    {
        if (IsActiveAndEnabled && RectTransform.Size != fittedSize)
            App.Layout.MarkForRebuild(RectTransform);
    }

    private void Set(ref FitMode field, FitMode value)
    {
        if (value == field)
            return;

        field = value;
        if (IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }
}

/*
 * Recomputes one or both sides of a rectangle from a width-to-height ratio. Changes of mode or
 * ratio, enabling, a changed rectangle and the vertical layout pass all lead to Fit, which does
 * nothing while the component is inactive. The parent-based modes go on to FitTo, which also
 * resets anchors and position.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Keeps the rectangle of its object in a fixed proportion.</summary>
public sealed class AspectFitter : Component, ILayoutSelfController
{
    private AspectMode mode;
    private float ratio = 1f;

    public AspectMode Mode
    {
        get => mode;
        set
        {
            if (value == mode)
                return;

            mode = value;
            Fit();
        }
    }

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => ratio;
        set
        {
            value = Math.Clamp(value, 0.001f, 1000f);
            if (value == ratio)
                return;

            ratio = value;
            Fit();
        }
    }

    /// <summary>
    /// Waits for axis 1 because Layout finishes widths before heights, so the width read here is
    /// already arranged.
    /// </summary>
    public void Arrange(int axis)
    {
        if (axis == 1)
            Fit();
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        if (!IsActiveAndEnabled)
            return;

        var rect = RectTransform;
        switch (mode)
        {
            case AspectMode.WidthControlsHeight:
                rect.SetSize(1, rect.Width / ratio);
                break;
            case AspectMode.HeightControlsWidth:
                rect.SetSize(0, rect.Height * ratio);
                break;
            case AspectMode.FitInParent:
            case AspectMode.EnvelopParent:
                FitTo(rect, (rect.Parent as RectTransform)?.Size ?? Vector2.Zero);
                break;
        }
    }

    private void FitTo(RectTransform rect, Vector2 parent)
    {
        var isWide = parent.X > parent.Y * ratio;
        // With a parent of 400 by 100 and ratio 2, isWide is true: fitting takes the height and
        // gives 200 by 100, enveloping takes the width and gives 400 by 200.
        var byHeight = isWide == (mode == AspectMode.FitInParent);
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.AnchoredPosition = Vector2.Zero;
        rect.SetSize(byHeight ? new Vector2(parent.Y * ratio, parent.Y) : new Vector2(parent.X, parent.X / ratio));
    }
}

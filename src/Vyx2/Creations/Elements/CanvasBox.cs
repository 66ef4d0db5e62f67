using System.Numerics;

namespace Vyx2.Creations;

/// <summary>Measures and stretches elements that are drawn on a canvas.</summary>
internal static class CanvasBox
{
    private const float MaxWidth = 10_000f;

    public static Bounds LocalBounds(this RectTransform box) => new(new Vector3(box.Area.Center, 0f), new Vector3(box.Size, 0f));

    /// <summary>The size in the element's own units.</summary>
    public static Vector3 ScaledSize(this RectTransform box) => new Vector3(box.Size, 1f) * box.LocalScale;

    /// <summary>The width that the box needs to cover a size, which is given in units of the element's parent.</summary>
    public static float WidthFor(this RectTransform box, Vector3 size, Transform element) => MathF.Abs(size.X / box.LocalScale.X / element.LocalScale.X);

    /// <summary>Sets the width, limited to the allowed range, and returns it.</summary>
    public static float SetWidth(this RectTransform box, float width)
    {
        width = width > 0f ? MathF.Min(width, MaxWidth) : 0f;
        box.SetSize(0, width);
        return width;
    }
}

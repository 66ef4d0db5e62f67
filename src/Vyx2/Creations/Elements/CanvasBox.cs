using System.Numerics;

namespace Vyx2.Creations;

/// <summary>Measures and stretches the elements that are drawn on a canvas.</summary>
internal static class CanvasBox
{
    private const float MaxWidth = 10_000f;

    public static Bounds LocalBounds(this RectTransform box) => new(new Vector3(box.Area.Center, 0f), new Vector3(box.Size, 0f));

    /// <summary>The size in the units of the element.</summary>
    public static Vector3 ScaledSize(this RectTransform box) => new Vector3(box.Size, 1f) * box.LocalScale;

    /// <summary>The width with which the box covers a size in the element's parent.</summary>
    public static float WidthFor(this RectTransform box, Vector3 size, Transform element) => MathF.Abs(size.X / box.LocalScale.X / element.LocalScale.X);

    /// <summary>Gives the width that the box has got.</summary>
    public static float SetWidth(this RectTransform box, float width)
    {
        width = width > 0f ? MathF.Min(width, MaxWidth) : 0f;
        box.SetSize(0, width);
        return width;
    }
}

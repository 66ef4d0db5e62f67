/*
 * Places a tooltip beside an element, by pivots and local shifts. PositionView puts the tooltip's
 * pivot on the element's pivot, and Shift then works out how far to move it from there. If the
 * tooltip's parent is a RectTransform, KeepInside corrects the result last, since it measures the
 * tooltip where the shift has left it. No state is kept between calls.
 */
using System.Numerics;

namespace Zephra.UI;

/// <summary>Places tooltips beside their elements.</summary>
public static class ToolTipPositioner
{
    /// <summary>
    /// Compared with a squared length, so pivots less than about 0.00001 apart count as the same.
    /// </summary>
    private const float SamePivot = 9.9999994e-11f;

    private static readonly Vector2 MidLeft = new(0f, 0.5f);
    private static readonly Vector2 MidRight = new(1f, 0.5f);
    private static readonly Vector2 MidTop = new(0.5f, 1f);
    private static readonly Vector2 MidBottom = new(0.5f, 0f);

    /// <remarks>If the element's pivot is neither its middle nor the middle of a side, the tooltip appears right at the pivot.</remarks>
    public static void PositionView(Transform viewTransform, RectTransform viewRect, RectTransform spawnOrigin, Direction direction, int padding)
    {
        viewTransform.Position = spawnOrigin.Position;
        // The tooltip is held by the side that faces the element, so it grows away from it
        // whatever its size.
        viewRect.Pivot = direction switch
        {
            Direction.Left => MidRight,
            Direction.Right => MidLeft,
            Direction.Up => MidBottom,
            _ => Vector2Constants.Middle,
        };
        var shift = Shift(spawnOrigin, viewRect, direction, padding);
        MoveLocalPosition(viewTransform, shift.X, shift.Y);
        if (viewRect.Parent is RectTransform layer)
            KeepInside(layer, viewRect, spawnOrigin);
    }

    public static void MoveLocalPosition(Transform viewTransform, float x) => MoveLocalPosition(viewTransform, x, 0f);

    public static void MoveLocalPosition(Transform viewTransform, float x, float y) => viewTransform.LocalPosition += new Vector3(x, y, 0f);

    /// <summary>Keeps a tooltip inside its layer. If it would then cover its element, it moves above the element, or below.</summary>
    private static void KeepInside(RectTransform layer, RectTransform view, RectTransform origin)
    {
        // The layout must be current before the size is read, or the limits below would be worked
        // out for an outdated rectangle.
        App.Layout.RebuildNow(view);
        // The lower left corner in the layer's coordinates; Area is relative to the pivot, so the
        // local position is added.
        var place = view.Area.Min + new Vector2(view.LocalPosition.X, view.LocalPosition.Y);
        var inside = Clamp(place);
        // Only a sideways correction can lead to the move above or below; a purely vertical one is
        // applied as it is.
        if (inside.X != place.X)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            origin.GetWorldCorners(corners);
            var (lower, upper) = (layer.WorldToLocalPoint(corners[0]), layer.WorldToLocalPoint(corners[2]));
            if (inside.X < upper.X && inside.X + view.Width > lower.X)
            {
                // With the layer's top at 300 and the element's at 250, a tooltip 40 high fits
                // above (290), but one 60 high (310) goes below.
                var y = upper.Y + view.Height <= layer.Area.YMax ? upper.Y : lower.Y - view.Height;
                inside = Clamp(new Vector2((lower.X + upper.X - view.Width) / 2f, y));
            }
        }

        MoveLocalPosition(view, inside.X - place.X, inside.Y - place.Y);

        // The lower limit is applied last, so a tooltip larger than the layer starts at the
        // layer's minimum and sticks out on the far side.
        Vector2 Clamp(Vector2 corner) => Vector2.Max(layer.Area.Min, Vector2.Min(corner, layer.Area.Max - view.Size));
    }

    private static Vector2 Shift(RectTransform origin, RectTransform view, Direction direction, float padding)
    {
        var (width, height) = (origin.Width, origin.Height);
        var isMiddle = Has(Vector2Constants.Middle);
        switch (direction)
        {
            // The distance depends on where the element's pivot lies. For a width of 100 and a
            // padding of 8, a middle pivot gives -58, but a pivot on the right edge gives -108, as
            // the whole width must be crossed.
            case Direction.Left when isMiddle:
                return new Vector2(-width / 2f - padding, 0f);
            case Direction.Left when Has(MidRight):
                return new Vector2(-width - padding, 0f);
            case Direction.Left when Has(MidTop):
                return new Vector2(-width / 2f - padding, -height / 2f);
            case Direction.Left when Has(MidBottom):
                return new Vector2(-width / 2f - padding, height / 2f);
            case Direction.Right when isMiddle:
                return new Vector2(width / 2f + padding, 0f);
            case Direction.Right when Has(MidLeft):
                return new Vector2(width + padding, 0f);
            case Direction.Center when Has(MidLeft):
                return new Vector2(width / 2f, 0f);
            case Direction.Center when Has(MidRight):
                return new Vector2(-width / 2f, 0f);
            case Direction.Up when Has(MidLeft):
                // The element's size is multiplied by the scale difference because the shift is
                // applied in the tooltip's local space; the padding is not scaled.
                var scale = origin.GetParentScaleDifference(view);
                return new Vector2(scale.X * width / 2f, padding + scale.Y * height / 2f);
            case Direction.Up when Has(MidBottom):
                return new Vector2(0f, padding + origin.GetParentScaleDifference(view).Y * height);
            default:
                return Vector2.Zero;
        }

        bool Has(Vector2 pivot) => (origin.Pivot - pivot).LengthSquared() < SamePivot;
    }
}

/*
 * Projects an element's corners onto a plane at a given distance from the camera, so that the
 * frame and grips can be laid out there. Of chooses between two ways: OfPlane follows a flat
 * element's own rotation, while OfBounds puts a box that is upright on screen around an isometric
 * one. Widen turns the result into a frame with a margin.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>The corners of an element as an editor's camera sees them, all in one plane in front of the elements.</summary>
public readonly record struct SelectionOutline(Vector3 TopLeft, Vector3 TopRight, Vector3 BottomLeft, Vector3 BottomRight)
{
    public Vector3 Top => (TopLeft + TopRight) / 2f;

    public Vector3 Bottom => (BottomLeft + BottomRight) / 2f;

    public Vector3 Left => (TopLeft + BottomLeft) / 2f;

    public Vector3 Right => (TopRight + BottomRight) / 2f;

    public float Width => Vector3.Distance(TopLeft, TopRight);

    public float Height => Vector3.Distance(TopLeft, BottomLeft);

    /// <summary>Returns how far the outline reaches from its middle along two directions.</summary>
    internal Vector2 ReachAlong(Vector3 right, Vector3 up)
    {
        var (width, height) = ((TopRight - TopLeft) / 2f, (TopLeft - BottomLeft) / 2f);
        return new Vector2(Along(right), Along(up));

        // Adds up what both half sides contribute, whatever their sign. An outline 4 wide and 2
        // high reaches (2, 1); after a quarter turn it reaches (1, 2).
        float Along(Vector3 direction) => MathF.Abs(Vector3.Dot(width, direction)) + MathF.Abs(Vector3.Dot(height, direction));
    }

    internal static SelectionOutline Of(UGCElement element, Camera camera, float distance) =>
        element.Isometric ? OfBounds(element.GetBounds(), camera, distance) : OfPlane(element, camera, distance);

    /// <summary>Enlarges the outline on all sides by a margin, and by more if it would be too small to handle.</summary>
    internal SelectionOutline Widen(float margin, float smallestSide)
    {
        // Half of the missing length goes to each side. With a margin of 11 and a smallest side of
        // 60, a width of 20 grows by 20 on both sides to 60, and a width of 50 by 11 to 72.
        var right = Maths.Normalise(TopRight - TopLeft) * MathF.Max(margin, (smallestSide - Width) / 2f);
        var up = Maths.Normalise(TopLeft - BottomLeft) * MathF.Max(margin, (smallestSide - Height) / 2f);
        return new SelectionOutline(TopLeft - right + up, TopRight + right + up, BottomLeft - right - up, BottomRight + right - up);
    }

    private static SelectionOutline OfPlane(UGCElement element, Camera camera, float distance)
    {
        var (center, half) = (element.GetLocalCenter(), element.GetLocalSize() / 2f);
        // A mirrored element has a negative X scale, which would swap left and right. Negating the
        // half width as well cancels that and keeps TopLeft on the left.
        if (element.Transform.LocalScale.X < 0f)
            half.X = -half.X;

        var view = camera.Transform;
        var plane = view.Position + view.Forward * distance;
        return new SelectionOutline(Corner(-1f, 1f), Corner(1f, 1f), Corner(-1f, -1f), Corner(1f, -1f));

        Vector3 Corner(float x, float y) =>
            DragPlane.Project(element.Transform.LocalToWorldPoint(center + half * new Vector3(x, y, 0f)), plane, camera);
    }

    private static SelectionOutline OfBounds(Bounds bounds, Camera camera, float distance)
    {
        var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        for (var corner = 0; corner < 8; corner++)
        {
            // The three bits of the counter pick the minimum or maximum on X, Y and Z: corner 5
            // gives (1, 0, 1).
            var side = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
            var seen = camera.WorldToViewport(bounds.Min + bounds.Size * side);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }

        return new SelectionOutline(At(min.X, max.Y), At(max.X, max.Y), At(min.X, min.Y), At(max.X, min.Y));

        Vector3 At(float x, float y) => camera.ViewportToWorld(new Vector3(x, y, distance));
    }
}

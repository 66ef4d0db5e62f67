using System.Numerics;

namespace Vyx2.Core;

/// <summary>Finds intersections of line segments. Segments that only touch with an end do not intersect.</summary>
public static class CollisionDetector2d
{
    private const float FirstInside = 1e-5f;
    private const float LastInside = 0.99999f;

    public static bool AreLinesIntersecting(Vector2 p1, Vector2 p2, Vector2 q1, Vector2 q2, bool shouldIncludeEndPoints)
    {
        var (p, q, between) = (p2 - p1, q2 - q1, p1 - q1);
        var denominator = Cross(p, q);
        if (denominator == 0f)
            return false;

        var alongQ = Cross(p, between) / denominator;
        var alongP = Cross(q, between) / denominator;
        return shouldIncludeEndPoints
            ? alongQ is >= FirstInside and <= LastInside && alongP is >= FirstInside and <= LastInside
            : alongQ is > FirstInside and < LastInside && alongP is > FirstInside and < LastInside;
    }

    /// <summary>Whether a line crosses an edge of the rectangle. A line that lies completely inside does not.</summary>
    public static bool IsLineIntersectingRect(Vector2 start, Vector2 end, RectCorners rectCorners)
    {
        Vector2 lowerLeft = new(rectCorners.MinX, rectCorners.MinY), lowerRight = new(rectCorners.MaxX, rectCorners.MinY);
        Vector2 upperLeft = new(rectCorners.MinX, rectCorners.MaxY), upperRight = new(rectCorners.MaxX, rectCorners.MaxY);
        return Crosses(lowerLeft, lowerRight) || Crosses(upperLeft, upperRight) || Crosses(lowerLeft, upperLeft) || Crosses(lowerRight, upperRight);

        bool Crosses(Vector2 from, Vector2 to) => AreLinesIntersecting(start, end, from, to, shouldIncludeEndPoints: true);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}

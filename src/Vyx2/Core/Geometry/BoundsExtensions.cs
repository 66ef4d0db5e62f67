using System.Numerics;

namespace Vyx2.Core;

public static class BoundsExtensions
{
    /// <summary>Returns the eight corners, from the lowest to the highest coordinates. Z changes fastest, then y.</summary>
    public static Vector3[] GetCorners(this Bounds box)
    {
        var (min, max) = (box.Min, box.Max);
        return
        [
            .. Enumerable.Range(0, 8).Select(i => new Vector3(
                (i & 4) == 0 ? min.X : max.X,
                (i & 2) == 0 ? min.Y : max.Y,
                (i & 1) == 0 ? min.Z : max.Z)),
        ];
    }
}

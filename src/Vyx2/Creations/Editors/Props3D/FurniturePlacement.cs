using System.Numerics;

namespace Vyx2.Creations;

/// <summary>How furniture can stand: in its own size, as it was drawn or mirrored, and on the ground of its home.</summary>
internal static class FurniturePlacement
{
    /// <summary>Above any shelf of a room.</summary>
    private const float Highest = 2f;

    private static readonly Vector3 MirroredTurn = new(0f, -90f, 0f);

    public static void Turn(Transform furniture, bool isMirrored)
    {
        var size = Vector3.Abs(furniture.LocalScale);
        furniture.LocalScale = isMirrored ? size with { X = -size.X } : size;
        furniture.Euler = isMirrored ? MirroredTurn : Vector3.Zero;
    }

    /// <param name="place">Where a document puts a piece.</param>
    /// <param name="ground">All that can be furnished.</param>
    /// <param name="reach">How far the middle of a piece may lie beyond it.</param>
    public static Vector3 Within(Vector3 place, Bounds ground, float reach) => Vector3.Clamp(
        place,
        new Vector3(ground.Min.X - reach, ground.Min.Y, ground.Min.Z - reach),
        new Vector3(ground.Max.X + reach, ground.Min.Y + Highest, ground.Max.Z + reach));
}

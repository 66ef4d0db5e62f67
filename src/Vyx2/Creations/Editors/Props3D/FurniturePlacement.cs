using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The valid placements of furniture: in its original size, mirrored or not, and inside the home.</summary>
internal static class FurniturePlacement
{
    /// <summary>Greatest height of furniture above the floor; no shelf in any room is higher.</summary>
    private const float Highest = 2f;

    private static readonly Vector3 MirroredTurn = new(0f, -90f, 0f);

    public static void Turn(Transform furniture, bool isMirrored)
    {
        var size = Vector3.Abs(furniture.LocalScale);
        furniture.LocalScale = isMirrored ? size with { X = -size.X } : size;
        furniture.Euler = isMirrored ? MirroredTurn : Vector3.Zero;
    }

    /// <param name="place">The position in the document.</param>
    /// <param name="ground">The area that can be furnished.</param>
    /// <param name="reach">How far the middle of a piece may lie outside that area.</param>
    public static Vector3 Within(Vector3 place, Bounds ground, float reach) => Vector3.Clamp(
        place,
        new Vector3(ground.Min.X - reach, ground.Min.Y, ground.Min.Z - reach),
        new Vector3(ground.Max.X + reach, ground.Min.Y + Highest, ground.Max.Z + reach));
}

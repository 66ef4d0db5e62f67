using System.Numerics;

namespace Vyx2.Core;

public static class VectorUtility
{
    /// <summary>Returns the clockwise angle between the upward direction and the vector, from 0 to 2π.</summary>
    public static float GetAngle(Vector2 vector)
    {
        var angle = MathF.Atan2(vector.X, vector.Y);
        return angle < 0f ? angle + MathF.Tau : angle;
    }

    public static Vector3 RandomVector3(float minX, float maxX, float minY, float maxY, float minZ, float maxZ) =>
        new(SharedRandom.Range(minX, maxX), SharedRandom.Range(minY, maxY), SharedRandom.Range(minZ, maxZ));
}

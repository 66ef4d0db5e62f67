using System.Numerics;

namespace Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Finds the distance to the plane through a point. Returns false if the ray is parallel to the plane or points away from it.</summary>
    public bool TryHitPlane(Vector3 point, Vector3 normal, out float distance)
    {
        distance = 0f;
        var slope = Vector3.Dot(Direction, normal);
        if (MathF.Abs(slope) < 1e-7f)
            return false;

        distance = Vector3.Dot(point - Origin, normal) / slope;
        return distance >= 0f;
    }

    /// <summary>The distance to a plane: negative if the plane is behind the origin, 0 if the ray is parallel to it.</summary>
    public float DistanceToPlane(Vector3 point, Vector3 normal)
    {
        var approach = Vector3.Dot(Direction, normal);
        return MathF.Abs(approach) < 1e-6f ? 0f : Vector3.Dot(point - Origin, normal) / approach;
    }
}

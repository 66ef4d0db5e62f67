using System.Numerics;

namespace Engine.Physics;

/// <summary>A collider that contains all points within a radius of a line. For a sphere, the line is a single point.</summary>
public abstract class RoundCollider : Collider
{
    /// <summary>The middle of the shape, relative to the object.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>The ends of the line and the radius, in the world.</summary>
    private protected abstract (Vector3 Start, Vector3 End, float Radius) Line { get; }

    internal override Bounds Surroundings
    {
        get
        {
            var (start, end, radius) = Line;
            return Bounds.FromMinMax(Vector3.Min(start, end) - new Vector3(radius), Vector3.Max(start, end) + new Vector3(radius));
        }
    }

    internal override bool Meets(in Ray ray, out float distance, out Vector3 normal)
    {
        var (start, end, radius) = Line;
        (distance, normal) = (float.PositiveInfinity, default);
        if (Vector3.Distance(ray.Origin, Nearest(ray.Origin)) <= radius)
            return false;

        var axis = Maths.Normalise(end - start);
        MeetTube(ray, start, axis, Vector3.Distance(start, end), radius, ref distance);
        MeetBall(ray, start, radius, ref distance);
        MeetBall(ray, end, radius, ref distance);
        if (float.IsPositiveInfinity(distance))
            return false;

        var point = ray.At(distance);
        normal = Maths.Normalise(point - Nearest(point));
        return true;

        Vector3 Nearest(Vector3 point)
        {
            var way = end - start;
            var length = way.LengthSquared();
            return length > 0f ? start + way * Maths.Clamp01(Vector3.Dot(point - start, way) / length) : start;
        }
    }

    private static void MeetTube(in Ray ray, Vector3 start, Vector3 axis, float length, float radius, ref float nearest)
    {
        // Along its axis, the cylinder looks like a circle, so the ray is tested against that.
        var offset = ray.Origin - start;
        var (height, climb) = (Vector3.Dot(offset, axis), Vector3.Dot(ray.Direction, axis));
        if (TryEnterCircle(offset - axis * height, ray.Direction - axis * climb, radius, out var distance) &&
            height + climb * distance >= 0f && height + climb * distance <= length)
            nearest = Math.Min(nearest, distance);
    }

    private static void MeetBall(in Ray ray, Vector3 center, float radius, ref float nearest)
    {
        if (TryEnterCircle(ray.Origin - center, ray.Direction, radius, out var distance))
            nearest = Math.Min(nearest, distance);
    }

    private static bool TryEnterCircle(Vector3 offset, Vector3 direction, float radius, out float distance)
    {
        var a = direction.LengthSquared();
        var b = Vector3.Dot(offset, direction);
        var root = b * b - a * (offset.LengthSquared() - radius * radius);
        distance = root >= 0f && a > 1e-10f ? (-b - MathF.Sqrt(root)) / a : -1f;
        return distance >= 0f;
    }
}

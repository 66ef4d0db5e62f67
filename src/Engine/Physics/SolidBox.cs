using System.Numerics;

namespace Engine.Physics;

/// <summary>A box, possibly rotated, that can be tested against rays and other boxes.</summary>
internal readonly record struct SolidBox(Vector3 Center, Quaternion Rotation, Vector3 Half)
{
    /// <summary>The overlap below which boxes do not count as touching, so that neighbours side by side do not collide.</summary>
    private const float Skin = 1e-4f;

    /// <summary>The distance from the middle of the box to its outermost point in a direction.</summary>
    public float Reach(Vector3 direction) =>
        Vector3.Dot(Vector3.Abs(Vector3.Transform(direction, Quaternion.Inverse(Rotation))), Half);

    public bool Meets(in Ray ray, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, default);
        var back = Quaternion.Inverse(Rotation);
        var origin = Vector3.Transform(ray.Origin - Center, back);
        var direction = Vector3.Transform(ray.Direction, back);
        var exit = float.PositiveInfinity;
        for (var i = 0; i < 3; i++)
        {
            if (MathF.Abs(direction[i]) < 1e-7f)
            {
                if (MathF.Abs(origin[i]) > Half[i])
                    return false;
                continue;
            }

            var side = -MathF.Sign(direction[i]);
            var entry = (side * Half[i] - origin[i]) / direction[i];
            exit = MathF.Min(exit, (-side * Half[i] - origin[i]) / direction[i]);
            if (entry > distance)
                (distance, normal) = (entry, side * Axis(i));
        }

        return distance >= 0f && distance <= exit;
    }

    public bool Overlaps(in SolidBox other) => TryReach(other, Vector3.Zero, out _, out _, out _);

    /// <summary>Moves this box in a straight line until it touches another.</summary>
    /// <param name="other">The other box, which does not move.</param>
    /// <param name="direction">The direction of the movement, with length 1.</param>
    /// <param name="distance">How far this box moves until they touch; 0 if they overlap from the beginning.</param>
    /// <param name="normal">Points from the other box to this one.</param>
    /// <param name="point">A point at which they touch.</param>
    public bool TryReach(in SolidBox other, Vector3 direction, out float distance, out Vector3 normal, out Vector3 point)
    {
        distance = 0f;
        normal = -direction;
        point = Center;
        var exit = float.PositiveInfinity;
        var entry = float.NegativeInfinity;
        var isOwnFace = false;

        // Two boxes are apart if they are apart along one of these axes: the face normals of both, and the cross products of their edges.
        for (var i = 0; i < 15; i++)
        {
            var axis = Maths.Normalise(i < 3 ? other.Axis(i) : i < 6 ? Axis(i - 3) : Vector3.Cross(Axis((i - 6) / 3), other.Axis((i - 6) % 3)));
            if (axis == Vector3.Zero)
                continue;

            var gap = Vector3.Dot(other.Center - Center, axis);
            var speed = Vector3.Dot(direction, axis);
            var reach = Reach(axis) + other.Reach(axis);
            if (MathF.Abs(speed) < 1e-6f)
            {
                if (MathF.Abs(gap) > reach - Skin)
                    return false;
                continue;
            }

            var side = MathF.Sign(speed);
            exit = MathF.Min(exit, (gap + side * reach) / speed);
            var along = (gap - side * reach) / speed;
            if (along > entry + Skin)
            {
                entry = along;
                normal = -side * axis;
                isOwnFace = i is >= 3 and < 6;
            }
        }

        if (entry > exit || exit < 0f)
            return false;

        if (entry < 0f)
        {
            normal = -direction;
            return true;
        }

        distance = entry;
        point = isOwnFace ? other.Furthest(normal) : Furthest(-normal) + direction * distance;
        return true;
    }

    private Vector3 Axis(int number) =>
        Vector3.Transform(number == 0 ? Vector3.UnitX : number == 1 ? Vector3.UnitY : Vector3.UnitZ, Rotation);

    /// <summary>The corner that lies furthest in a direction. If a whole edge or face is equally far, its middle.</summary>
    private Vector3 Furthest(Vector3 direction)
    {
        var furthest = Center;
        for (var i = 0; i < 3; i++)
        {
            var share = Vector3.Dot(direction, Axis(i));
            if (MathF.Abs(share) > 1e-3f)
                furthest += Axis(i) * Half[i] * MathF.Sign(share);
        }

        return furthest;
    }
}

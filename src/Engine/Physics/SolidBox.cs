using System.Numerics;

namespace Engine.Physics;

/// <summary>A box that may be turned, with the rules of how it meets rays and other boxes.</summary>
internal readonly record struct SolidBox(Vector3 Center, Quaternion Rotation, Vector3 Half)
{
    /// <summary>Boxes that merely stand side by side do not meet.</summary>
    private const float Skin = 1e-4f;

    /// <summary>How far the box extends from its middle along a direction.</summary>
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

    /// <summary>Moves this box straight on until it meets another.</summary>
    /// <param name="other">The box that stands still.</param>
    /// <param name="direction">Of length 1.</param>
    /// <param name="distance">How far the box comes; 0 where the two meet from the beginning.</param>
    /// <param name="normal">Points from the other box to this one.</param>
    /// <param name="point">A place where they touch.</param>
    public bool TryReach(in SolidBox other, Vector3 direction, out float distance, out Vector3 normal, out Vector3 point)
    {
        distance = 0f;
        normal = -direction;
        point = Center;
        var exit = float.PositiveInfinity;
        var entry = float.NegativeInfinity;
        var isOwnFace = false;

        // They are apart as long as they are along one of these: the faces of both, and the edges across each other.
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

    /// <summary>The corner that lies furthest in a direction, or the middle of the edge or face.</summary>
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

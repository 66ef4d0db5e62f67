using System.Numerics;

namespace Engine.Skeletons;

/// <summary>
/// Bends the pictures of a slot at its joints. Each point is rotated by a part of the angle;
/// blending matrices would make the limb thinner.
/// </summary>
internal sealed class Bend(SlotShape shape, Skeleton skeleton)
{
    /// <summary>The fraction of its width that a cloth loses over a limb lifted to the horizontal.</summary>
    private const float Narrowing = 0.25f;

    /// <summary>The largest angle of a fold, in radians. Beyond it, the corner of the fold would lie far outside the cloth.</summary>
    private const float SharpestFold = 2.1f;

    /// <summary>
    /// The height next to a fold into which the rows of cloth hidden by it are squeezed. Without
    /// this, a flared outline would show a step.
    /// </summary>
    private const float Gathering = 14f;

    private readonly Hinge[] left = HingesOf(shape.Joints, skeleton);
    private readonly Hinge[]? right = shape.RightJoints is null ? null : HingesOf(shape.RightJoints, skeleton);

    public SlotShape Shape => shape;

    public Vector2 Move(Vector2 rest)
    {
        if (right is not null)
            return Vector2.Lerp(Drape(rest, left), Drape(rest, right), Maths.Clamp01(0.5f + rest.X / (2f * shape.Blend)));

        var point = rest;
        foreach (var hinge in left)
            point = hinge.Turn(point, hinge.ShareAt(rest.Y));
        return point;
    }

    private static Hinge[] HingesOf(Joint[] joints, Skeleton skeleton) => [.. joints.Select(joint => new Hinge(skeleton.FindBone(joint.Bone)!, joint.From, joint.To))];

    private static Vector2 Drape(Vector2 rest, Hinge[] hinges)
    {
        var root = hinges[^1];
        var lift = MathF.Sin(root.Angle);
        rest.X = float.Lerp(rest.X, root.Bone.Pivot.X, Narrowing * lift * lift * root.ShareAt(rest.Y));

        var point = rest;
        foreach (var hinge in hinges)
        {
            var (pivot, angle) = (hinge.Bone.Pivot, hinge.Angle);
            var inward = (rest.X - pivot.X) * MathF.Sign(angle);
            if (inward <= 0f)
            {
                point = hinge.Turn(point, hinge.ShareAt(rest.Y));
                continue;
            }

            // On the inner side of a bend, partly rotated rows would cross each other. The cloth folds into a corner there instead.
            var fold = inward * MathF.Tan(Math.Min(MathF.Abs(angle), SharpestFold) / 2f);
            var (above, reach) = (rest.Y - pivot.Y, fold + Math.Min(fold, Gathering));
            if (MathF.Abs(above) < reach)
                point.Y += MathF.CopySign(fold * (1f - MathF.Abs(above) / reach), above);
            if (above < 0f)
                point = hinge.Turn(point, 1f);
        }

        return point;
    }

    private readonly record struct Hinge(Bone Bone, float From, float To)
    {
        public float Angle => float.DegreesToRadians(Bone.Rotation);

        public float ShareAt(float height) => Maths.Clamp01((height - From) / (To - From));

        public Vector2 Turn(Vector2 point, float share)
        {
            if (share == 0f)
                return point;

            var (sin, cos) = MathF.SinCos(Angle * share);
            var arm = point - Bone.Pivot;
            return Bone.Pivot + new Vector2(arm.X * cos - arm.Y * sin, arm.X * sin + arm.Y * cos);
        }
    }
}

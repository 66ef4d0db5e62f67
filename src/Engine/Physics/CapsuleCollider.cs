using System.Numerics;

namespace Engine.Physics;

/// <summary>A collider shaped like an upright cylinder with round ends, which suits people.</summary>
public sealed class CapsuleCollider : RoundCollider
{
    /// <summary>The whole height, including the round ends.</summary>
    public float Height { get; set; } = 2f;

    internal override SolidBox Box
    {
        get
        {
            var (start, end, radius) = Line;
            return new SolidBox((start + end) / 2f, Transform.Rotation, new Vector3(radius, Vector3.Distance(start, end) / 2f + radius, radius));
        }
    }

    private protected override (Vector3 Start, Vector3 End, float Radius) Line
    {
        get
        {
            var center = Transform.LocalToWorldPoint(Center);
            var scale = Vector3.Abs(Transform.WorldScale);
            var radius = Radius * Math.Max(scale.X, scale.Z);
            var half = Transform.Up * Math.Max(0f, Height * scale.Y / 2f - radius);
            return (center - half, center + half, radius);
        }
    }
}

using System.Numerics;

namespace Engine.Physics;

/// <summary>A collider shaped like a sphere. If the object is scaled unevenly, the largest factor counts.</summary>
public sealed class SphereCollider : RoundCollider
{
    internal override SolidBox Box
    {
        get
        {
            var (center, _, radius) = Line;
            return new SolidBox(center, Quaternion.Identity, new Vector3(radius));
        }
    }

    private protected override (Vector3 Start, Vector3 End, float Radius) Line
    {
        get
        {
            var center = Transform.LocalToWorldPoint(Center);
            var scale = Vector3.Abs(Transform.WorldScale);
            return (center, center, Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
        }
    }
}

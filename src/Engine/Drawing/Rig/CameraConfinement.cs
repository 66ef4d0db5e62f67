using System.Numerics;

namespace Engine.Drawing;

/// <summary>A flat volume with four corners and any angles, which a <see cref="VirtualCamera"/> cannot leave.</summary>
public sealed class CameraConfinement : Component
{
    private readonly Vector3[] corners = new Vector3[4];
    private float halfThickness;
    private bool hasShape;

    /// <param name="outline">The four corners in their order around the shape, relative to the object.</param>
    public void SetShape(ReadOnlySpan<Vector3> outline, float thickness)
    {
        outline.CopyTo(corners);
        (halfThickness, hasShape) = (thickness / 2f, true);
    }

    /// <summary>Returns the point if it is inside the volume, otherwise the nearest point inside.</summary>
    public Vector3 Confine(Vector3 worldPoint)
    {
        if (!hasShape)
            return worldPoint;

        var point = Transform.WorldToLocalPoint(worldPoint);
        var normal = Maths.Normalise(Vector3.Cross(corners[2] - corners[0], corners[3] - corners[1]));
        var height = Vector3.Dot(point - corners[0], normal);
        var flat = point - normal * height;
        var isInside = normal != Vector3.Zero;
        var onRim = corners[0];
        for (var i = 0; i < corners.Length; i++)
        {
            var side = corners[(i + 1) % corners.Length] - corners[i];
            isInside &= Vector3.Dot(Vector3.Cross(side, flat - corners[i]), normal) >= 0f;
            var along = side == Vector3.Zero ? 0f : Maths.Clamp01(Vector3.Dot(flat - corners[i], side) / side.LengthSquared());
            var candidate = corners[i] + side * along;
            if (Vector3.DistanceSquared(candidate, flat) < Vector3.DistanceSquared(onRim, flat))
                onRim = candidate;
        }

        return isInside && MathF.Abs(height) <= halfThickness
            ? worldPoint
            : Transform.LocalToWorldPoint((isInside ? flat : onRim) + normal * Math.Clamp(height, -halfThickness, halfThickness));
    }
}

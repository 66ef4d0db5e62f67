/*
 * Keeps a box as centre and full size; its corners are derived on each access, and growing it goes
 * through them and back by FromMinMax.
 */
using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned box in the world.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2f;
    public Vector3 Min => Center - Size / 2f;
    public Vector3 Max => Center + Size / 2f;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2f, max - min);

    public Bounds Encapsulate(Bounds other) => FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.Z >= Min.Z && point.X <= Max.X && point.Y <= Max.Y && point.Z <= Max.Z;

    /// <summary>The box around a flat rectangle that is placed in the world by the given matrix.</summary>
    public static Bounds OfPlane(Rect local, in Matrix4x4 localToWorld)
    {
        var center = Vector3.Transform(new Vector3(local.Center, 0f), localToWorld);
        // The matrix's first row is where the x axis lands, so this is the turned width per axis.
        // A 2 by 1 rectangle turned 90 degrees about z gives (0, 2, 0) + (1, 0, 0).
        var across = Vector3.Abs(new Vector3(localToWorld.M11, localToWorld.M12, localToWorld.M13) * local.Width);
        var up = Vector3.Abs(new Vector3(localToWorld.M21, localToWorld.M22, localToWorld.M23) * local.Height);
        return new Bounds(center, across + up);
    }
}

using System.Numerics;
using Engine.Drawing;

namespace Zephra.UI;

/// <summary>Planes of the world on which a finger moves.</summary>
internal static class TouchPlanes
{
    /// <summary>The plane through a point, at right angles to the camera's line of sight.</summary>
    public static Plane Facing(Camera camera, Vector3 point)
    {
        var normal = -camera.Transform.Forward;
        return new Plane(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>The point where a ray meets a plane; the ray's origin if it never does.</summary>
    public static Vector3 Meet(this Ray ray, Plane plane)
    {
        ray.TryHitPlane(plane.Normal * -plane.D, plane.Normal, out var distance);
        return ray.At(distance);
    }
}

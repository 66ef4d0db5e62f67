using System.Numerics;
using Engine.Drawing;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>Moves and turns elements in the plane that goes through an element and faces the camera.</summary>
internal static class DragPlane
{
    public static Vector3 PointUnderPointer(UGCElement element, Camera camera) =>
        InputUtility.GetMousePositionOnPlane(camera.Transform.Forward, element.Transform.Position, camera);

    /// <summary>Moves a point along the camera's direction onto the plane through another point.</summary>
    public static Vector3 Project(Vector3 point, Vector3 onPlane, Camera camera)
    {
        var forward = Maths.Normalise(camera.Transform.Forward);
        return point - forward * Vector3.Dot(forward, point - onPlane);
    }

    /// <summary>Turns an element around its middle, by an angle in degrees.</summary>
    public static void Turn(UGCElement element, float angle, Camera camera)
    {
        var (turned, center) = (element.Transform, element.GetGlobalCenter());
        var turn = Quaternion.CreateFromAxisAngle(camera.Transform.Forward, angle * Maths.DegreesToRadians);
        turned.Rotation = Quaternion.Normalize(turn * turned.Rotation);
        MoveCenterTo(element, center, camera);
    }

    /// <summary>Moves an element within its plane, so that its middle is at a point.</summary>
    public static void MoveCenterTo(UGCElement element, Vector3 point, Camera camera) =>
        element.Transform.Position += point - Project(element.GetGlobalCenter(), point, camera);

    /// <summary>Returns the rotation of a flat object that faces the camera and whose upper edge points in a direction.</summary>
    public static Quaternion LookingAlong(Camera camera, Vector3 up) => Quaternion.Normalize(
        Quaternion.CreateFromAxisAngle(camera.Transform.Forward, SignedAngle(camera.Transform.Up, up, camera) * Maths.DegreesToRadians) * camera.Transform.Rotation);

    /// <summary>Returns the angle between two directions in degrees, with its sign as for a turn around the camera's direction.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Camera camera)
    {
        var lengths = from.Length() * to.Length();
        if (lengths < 1e-15f)
            return 0f;

        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1f, 1f)) * Maths.RadiansToDegrees;
        return Vector3.Dot(camera.Transform.Forward, Vector3.Cross(from, to)) >= 0f ? angle : -angle;
    }
}

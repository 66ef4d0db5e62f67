using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>The plane at the near end of a camera's view. Elements are lined up behind it.</summary>
internal readonly record struct CameraPlane(Vector3 Normal, Vector3 Point)
{
    public static CameraPlane Of(Camera camera)
    {
        var forward = Maths.Normalise(camera.Transform.Forward);
        return new CameraPlane(forward, camera.Transform.Position + forward * camera.Near);
    }

    public float DistanceTo(Vector3 position) => Vector3.Dot(position - Point, Normal);

    /// <summary>Moves a position along the camera's direction, to a distance from the plane.</summary>
    public Vector3 AtDistance(Vector3 position, float distance) => position + Normal * (distance - DistanceTo(position));
}

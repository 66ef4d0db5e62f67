using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Core;

/// <summary>Sorts objects by their distance from a camera or a plane, the nearest first. Objects behind the plane come before all others.</summary>
public sealed class DistanceFromCameraComparer(Plane plane) : IComparer<Component>
{
    public DistanceFromCameraComparer(Camera camera)
        : this(NearPlane(camera))
    {
    }

    public int Compare(Component? x, Component? y) => DistanceOf(x).CompareTo(DistanceOf(y));

    private static Plane NearPlane(Camera camera)
    {
        var normal = Maths.Normalise(camera.Transform.Forward);
        return new Plane(normal, -Vector3.Dot(normal, camera.Transform.Position + normal * camera.Near));
    }

    private float DistanceOf(Component? component) => Plane.DotCoordinate(plane, component!.Transform.Position);
}

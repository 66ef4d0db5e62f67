using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Converts between pixels of the screen and points on flat objects. Without a camera, a world unit is a pixel.</summary>
public static class ScreenPoint
{
    private const float OverlayEye = -10_000f;

    public static Ray ToRay(Vector2 screenPoint, Camera? camera) =>
        camera.IsAlive() ? camera.ScreenRay(screenPoint) : new Ray(new Vector3(screenPoint, OverlayEye), Vector3.UnitZ);

    /// <summary>Finds the point on an object's plane that is below a point of the screen, in the object's own space.</summary>
    public static bool TryToLocal(Transform plane, Vector2 screenPoint, Camera? camera, out Vector2 local) =>
        TryToLocal(plane, ToRay(screenPoint, camera), out local);

    public static bool TryToLocal(Transform plane, in Ray ray, out Vector2 local)
    {
        local = default;
        if (!ray.TryHitPlane(plane.Position, plane.Forward, out var distance))
            return false;

        var point = plane.WorldToLocalPoint(ray.At(distance));
        local = new Vector2(point.X, point.Y);
        return true;
    }

    public static Vector2 FromWorld(Vector3 point, Camera? camera)
    {
        var at = camera.IsAlive() ? camera.WorldToScreen(point) : point;
        return new Vector2(at.X, at.Y);
    }

    public static bool IsInside(RectTransform rect, Vector2 screenPoint, Camera? camera) =>
        TryToLocal(rect, screenPoint, camera, out var local) && rect.Area.Contains(local);
}

using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Vyx2.UI;

/// <summary>Lets fingers count as a button of the mouse.</summary>
public static class InputUtility
{
    /// <summary>The first finger, or else the mouse.</summary>
    public static Vector2 PointerPosition => App.Input.Touches.Count > 0 ? App.Input.Touches[0].Position : App.Input.MousePosition;

    /// <summary>With fingers on the screen, all of them must have come in this frame.</summary>
    public static bool GetMouseButtonDown(int button) =>
        AllTouchesAre(TouchPhase.Began) ?? App.Input.WasButtonPressed(button);

    public static bool GetMouseButtonUp(int button) =>
        AllTouchesAre(TouchPhase.Ended) ?? App.Input.WasButtonReleased(button);

    /// <summary>The point of a plane that the pointer shows on; it may lie behind the camera.</summary>
    public static Vector3 GetMousePositionOnPlane(Vector3 planeNormal, Vector3 planePosition, Camera camera)
    {
        var normal = Maths.Normalise(planeNormal);
        var ray = camera.ScreenRay(App.Input.MousePosition);
        var slope = Vector3.Dot(ray.Direction, normal);
        return ray.At(Maths.Same(slope, 0f) ? 0f : Vector3.Dot(normal, planePosition - ray.Origin) / slope);
    }

    private static bool? AllTouchesAre(TouchPhase phase) =>
        App.Input.Touches.Count == 0 ? null : App.Input.Touches.All(touch => touch.Phase == phase);
}

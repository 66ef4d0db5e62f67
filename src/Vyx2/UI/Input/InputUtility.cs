using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Vyx2.UI;

/// <summary>Treats touches like a mouse button.</summary>
public static class InputUtility
{
    /// <summary>Position of the first touch, or of the mouse if there is none.</summary>
    public static Vector2 PointerPosition => App.Input.Touches.Count > 0 ? App.Input.Touches[0].Position : App.Input.MousePosition;

    /// <summary>Whether the button was pressed in this frame. If the screen is being touched, all touches must have begun in this frame.</summary>
    public static bool GetMouseButtonDown(int button) =>
        AllTouchesAre(TouchPhase.Began) ?? App.Input.WasButtonPressed(button);

    public static bool GetMouseButtonUp(int button) =>
        AllTouchesAre(TouchPhase.Ended) ?? App.Input.WasButtonReleased(button);

    /// <summary>Returns the point of a plane that is under the mouse pointer. It may lie behind the camera.</summary>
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

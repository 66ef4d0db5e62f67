using System.Numerics;
using Engine.Input;

namespace Zephra.UI;

// What code may ask without following touches itself. Where a mouse points, it answers for every finger.
public sealed partial class TouchManager
{
    private static InputState Input => App.Input;

    public static Vector2 GetInputPoint(int id) => Input.UsesMouse ? Input.MousePosition : Input.Touches[id].Position;

    public static bool GetInputPointDown(int id) =>
        Input.UsesMouse ? Input.WasButtonPressed(0) : Input.Touches[id].Phase == TouchPhase.Began;

    /// <summary>Also true where no finger is on the screen.</summary>
    public static bool GetInputPointUp(int id)
    {
        if (Instance is { IsEnabled: false })
            return false;

        return Input.UsesMouse
            ? Input.WasButtonReleased(0)
            : Input.Touches.Count == 0 || Input.Touches[id].Phase == TouchPhase.Ended;
    }

    /// <summary>The fingers on the screen; the mouse counts only in the frame of the press.</summary>
    public static int GetNumInputPoints() => Count(Input.WasButtonPressed(0));

    /// <summary>The fingers on the screen; the mouse counts while it is held.</summary>
    public static int GetNumTouches() => Count(Input.IsButtonDown(0));

    public static Vector2 CalculateCenterPositionOfTouches()
    {
        if (Input.UsesMouse)
            return Input.MousePosition;

        var sum = Vector2.Zero;
        foreach (var touch in Input.Touches)
            sum += touch.Position;
        return sum / Math.Max(1, Input.Touches.Count);
    }

    private static int Count(bool mouse) => Input.UsesMouse ? (mouse ? 1 : 0) : Input.Touches.Count;
}

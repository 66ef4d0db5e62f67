using System.Numerics;
using Engine.Input;

namespace Zephra.UI;

// Static queries for code that does not follow touches itself. If a mouse is used, the finger's number is ignored.
public sealed partial class TouchManager
{
    private static InputState Input => App.Input;

    public static Vector2 GetInputPoint(int id) => Input.UsesMouse ? Input.MousePosition : Input.Touches[id].Position;

    public static bool GetInputPointDown(int id) =>
        Input.UsesMouse ? Input.WasButtonPressed(0) : Input.Touches[id].Phase == TouchPhase.Began;

    /// <summary>Whether a finger was just lifted; also true if no finger is on the screen.</summary>
    public static bool GetInputPointUp(int id)
    {
        if (Instance is { IsEnabled: false })
            return false;

        return Input.UsesMouse
            ? Input.WasButtonReleased(0)
            : Input.Touches.Count == 0 || Input.Touches[id].Phase == TouchPhase.Ended;
    }

    /// <summary>The number of fingers on the screen; a mouse counts as one only in the frame in which its button is pressed.</summary>
    public static int GetNumInputPoints() => Count(Input.WasButtonPressed(0));

    /// <summary>The number of fingers on the screen; a mouse counts as one while its button is held.</summary>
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

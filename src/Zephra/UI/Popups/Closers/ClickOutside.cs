namespace Zephra.UI;

/// <summary>Tells where the player presses.</summary>
internal static class ClickOutside
{
    /// <summary>Whether the player presses, and none of the rectangles is under the pointer.</summary>
    public static bool Misses(params ReadOnlySpan<RectTransform?> rectangles)
    {
        if (App.Input.Touches.Count == 0 && !App.Input.IsButtonDown(0))
            return false;

        var camera = Managers.UIManager.Camera;
        foreach (var rectangle in rectangles)
        {
            if (rectangle.IsAlive() && Engine.UI.ScreenPoint.IsInside(rectangle, App.Input.MousePosition, camera))
                return false;
        }

        return true;
    }
}

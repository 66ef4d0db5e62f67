/*
 * Tests on each call whether a touch or the held main button lies outside the given rectangles.
 */
namespace Zephra.UI;

internal static class ClickOutside
{
    /// <summary>Whether the player is pressing a place outside all the rectangles.</summary>
    public static bool Misses(params ReadOnlySpan<RectTransform?> rectangles)
    {
        if (App.Input.Touches.Count == 0 && !App.Input.IsButtonDown(0))
            return false;

        var camera = Managers.UIManager.Camera;
        foreach (var rectangle in rectangles)
        {
            // Missing rectangles are passed over; if none is alive, any press counts as outside.
            if (rectangle.IsAlive() && Engine.UI.ScreenPoint.IsInside(rectangle, App.Input.MousePosition, camera))
                return false;
        }

        return true;
    }
}

using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Engine.UI;

namespace Vyx2.MiniGames;

internal static class StageTap
{
    /// <summary>
    /// Whether a tap that has just come means this thing on the stage or the player on it, and neither a screen before it nor
    /// something on it that takes presses itself.
    /// </summary>
    public static bool Meets(Camera? camera, Vector2 screenPosition, Collider target) =>
        camera is { IsActiveAndEnabled: true }
        && App.Events.Selected is null
        && !App.Events.IsOverUI(App.Input.UsesMouse ? PointerEvent.LeftMouse : 0)
        && App.Physics.RayCast(camera.ScreenRay(screenPosition), out var hit)
        && hit.Collider.Transform.IsChildOf(target.Transform)
        && !hit.Collider.SceneObject.Components.Any(part => part is IPressHandler);
}

using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Engine.UI;

namespace Vyx2.MiniGames;

internal static class StageTap
{
    /// <summary>
    /// Whether the current tap hits the given object on the stage or anything that belongs to it. False if the tap hits the user
    /// interface, or a part of the object that handles presses itself.
    /// </summary>
    public static bool Meets(Camera? camera, Vector2 screenPosition, Collider target) =>
        camera is { IsActiveAndEnabled: true }
        && App.Events.Selected is null
        && !App.Events.IsOverUI(App.Input.UsesMouse ? PointerEvent.LeftMouse : 0)
        && App.Physics.RayCast(camera.ScreenRay(screenPosition), out var hit)
        && hit.Collider.Transform.IsChildOf(target.Transform)
        && !hit.Collider.SceneObject.Components.Any(part => part is IPressHandler);
}

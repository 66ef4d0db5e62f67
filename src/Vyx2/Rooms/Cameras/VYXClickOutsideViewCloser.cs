/*
 * Reacts to each MouseDown event by testing the mouse position against the view's rectangle
 * through the UI camera.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Closes a view when the player presses anywhere outside it.</summary>
public sealed class VYXClickOutsideViewCloser : Component
{
    [Authored]
    private View View { get; set; } = null!;

    protected override void OnCreated() => this.Listen<CameraControllerEvent>(OnCameraEvent);

    private void OnCameraEvent(CameraControllerEvent camera)
    {
        // The view is tested for being alive before its rectangle is read, because it may be gone
        // while this component still listens.
        if (camera.Type == CameraControllerEventType.MouseDown &&
            View.IsAlive() && !ScreenPoint.IsInside(View.RectTransform, App.Input.MousePosition, Managers.UIManager.Camera))
        {
            View.Close();
        }
    }
}

using Engine.UI;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Treats a tap that hits no part of the user interface as a click on the avatar that is being dressed.</summary>
public sealed class AvatarPreviewButton : ZephraBehaviour
{
    protected override void OnAwake() => this.Listen<CameraControllerEvent>(HandleCameraControllerEvent);

    private void HandleCameraControllerEvent(CameraControllerEvent e)
    {
        if (Enabled && e.Type == CameraControllerEventType.Tapped && !App.Events.IsOverUI(App.Input.UsesMouse ? PointerEvent.LeftMouse : 0))
            EventBus.Instance.Publish(new SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType.Clicked));
    }
}

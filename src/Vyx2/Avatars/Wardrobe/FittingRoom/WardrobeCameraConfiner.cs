/*
 * While the player pans or zooms, the camera's horizontal position is held in a band around the
 * destination that the focus offset gives; the other axes stay as they are.
 */
using Engine.Physics;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Keeps the avatar near its place on the screen while the player pans and zooms.</summary>
public sealed class WardrobeCameraConfiner : ZephraBehaviour
{
    public CameraFocusOffset FocusOffset { get; set; } = null!;

    public DampedBody CameraRB { get; set; } = null!;

    public float ConfinementWidth { get; set; } = 0.6f;

    public void KeepTargetWithinConfinement()
    {
        var body = CameraRB.Transform;
        var middle = FocusOffset.GetDestination(body).X;
        // With a middle of 2 and a width of 0.6, a position of 2.5 becomes 2.3. The width must not
        // be negative, or Math.Clamp throws.
        body.Position = body.Position with { X = Math.Clamp(body.Position.X, middle - ConfinementWidth / 2f, middle + ConfinementWidth / 2f) };
    }

    protected override void OnAwake() => this.Listen<CameraControllerEvent>(HandleCameraEvent);

    private void HandleCameraEvent(CameraControllerEvent e)
    {
        if (e.Type is CameraControllerEventType.IsPanning or CameraControllerEventType.IsZooming)
            KeepTargetWithinConfinement();
    }
}

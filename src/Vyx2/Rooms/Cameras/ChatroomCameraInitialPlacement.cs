using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Gives the camera the bounds of its room and centres it on the player's avatar at the start.</summary>
public class ChatroomCameraInitialPlacement : ZephraBehaviour
{
    private Transform? avatar;

    public CameraBoundsController CameraBoundsController { get; set; } = null!;

    public float CameraDistance { get; set; }

    public Transform CameraTransform { get; set; } = null!;

    protected override void OnAwake() => this.Listen<RoomEvent>(OnRoomEvent);

    /// <param name="bounds">Bounds stored with a home start at the top edge and have a negative height.</param>
    protected virtual void OnRoomLoaded(Rect bounds)
    {
        var config = CameraBoundsController.CameraBoundsConfig;
        (config.LeftBound, config.RightBound) = (bounds.XMin, bounds.XMax);
        (config.BottomBound, config.TopBound) = (MathF.Min(bounds.YMin, bounds.YMax), MathF.Max(bounds.YMin, bounds.YMax));
        CameraBoundsController.SetupBounds();
    }

    protected void PlaceCameraAt(Vector3 point, float distance) => CameraBoundsController.ForceCamerasTo(point - CameraTransform.Forward * distance);

    protected virtual void PlaceCameraAtAvatar()
    {
        if (avatar.IsAlive())
            PlaceCameraAt(avatar.Position + Vector3.UnitY, CameraDistance);
    }

    private void OnRoomEvent(RoomEvent e)
    {
        if (e.Type == RoomEvent.EventType.AllElementsLoaded)
        {
            OnRoomLoaded(e.RoomBounds);
            return;
        }

        avatar = e.ControlledAvatar;
        PlaceCameraAtAvatar();
    }
}

namespace Vyx2.Rooms;

/// <summary>Begins with the middle of a home, for its owner may furnish it without standing in it.</summary>
public sealed class MyHomeCameraInitialPlacement : ChatroomCameraInitialPlacement
{
    public float CameraDistanceWhenStartingInEditMode { get; set; } = 150f;

    protected override void OnRoomLoaded(Rect bounds)
    {
        base.OnRoomLoaded(bounds);
        PlaceCameraAt(CameraTransform.Right * bounds.Center.X + CameraTransform.Up * bounds.Center.Y, CameraDistanceWhenStartingInEditMode);
    }
}

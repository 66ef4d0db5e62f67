namespace Vyx2.Rooms;

/// <summary>Takes its bounds and its first view from the settings of the controller beside it.</summary>
public sealed class ArtbookCameraMan : CameraManBase
{
    protected override void OnAwake()
    {
        Initialize();
        var config = (CameraControlWithBoundsConfig)this.Get<CameraControllerBase>()!.CameraConfig;
        MainCamera.OrthographicSize = config.OthographicSize;
        SetBounds(config.Bounds);
    }
}

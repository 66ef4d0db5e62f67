using Engine.Drawing;

namespace Vyx2.MiniGames;

/// <summary>Chooses how the stage is seen. The scenery hangs on the cameras, since the podiums stand otherwise in a high window.</summary>
public sealed class DressUpCameraController : ZephraBehaviour
{
    private readonly Dictionary<CameraType, VirtualCamera> cameras = [];
    private CameraType activeCamera = CameraType.Regular;

    [Authored]
    private VirtualCamera CameraRegular { get; set; } = null!;

    [Authored]
    private VirtualCamera CameraWide { get; set; } = null!;

    /// <summary>Shown beside the wardrobe of the player.</summary>
    [Authored]
    private VirtualCamera[] CloseUps { get; set; } = [];

    /// <summary>What would stand in the way of a close-up.</summary>
    [Authored]
    private SceneObject[] HiddenInCloseUp { get; set; } = [];

    public void RegisterVirtualCamera(CameraType type, VirtualCamera camera)
    {
        cameras.Add(type, camera);
        camera.SceneObject.SetActive(false);
    }

    public void SetCamera(CameraType type)
    {
        if (type == activeCamera || !cameras.TryGetValue(type, out var next))
            return;

        cameras[activeCamera].SceneObject.SetActive(false);
        next.SceneObject.SetActive(true);
        activeCamera = type;
    }

    /// <summary>Goes near the player's own podium, or back.</summary>
    public void SetCloseUp(bool isNear)
    {
        foreach (var camera in CloseUps)
            camera.SceneObject.SetActive(isNear);
        foreach (var thing in HiddenInCloseUp)
            thing.SetActive(!isNear);
    }

    protected override void OnAwake()
    {
        RegisterVirtualCamera(CameraType.Regular, CameraRegular);
        RegisterVirtualCamera(CameraType.Wide, CameraWide);
        CameraRegular.SceneObject.SetActive(true);
    }
}

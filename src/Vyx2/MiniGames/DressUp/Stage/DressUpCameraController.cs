using Engine.Drawing;

namespace Vyx2.MiniGames;

/// <summary>Chooses the camera for the shape of the window. A tall window has its own scenery, because it arranges the podiums anew.</summary>
public sealed class DressUpCameraController : ZephraBehaviour
{
    private readonly Dictionary<CameraType, VirtualCamera> cameras = [];
    private CameraType activeCamera = CameraType.Regular;

    [Authored]
    private VirtualCamera CameraRegular { get; set; } = null!;

    [Authored]
    private VirtualCamera CameraWide { get; set; } = null!;

    [Authored]
    private VirtualCamera CameraUpright { get; set; } = null!;

    /// <summary>The cameras that show the player's podium while he is choosing clothes.</summary>
    [Authored]
    private VirtualCamera[] CloseUps { get; set; } = [];

    /// <summary>The cameras that show all podiums beside the results or above them.</summary>
    [Authored]
    private VirtualCamera[] BesideResults { get; set; } = [];

    /// <summary>Objects that would block the view of the close-up cameras.</summary>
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

    /// <summary>Switches to the close-up of the player's own podium, or back.</summary>
    public void SetCloseUp(bool isNear)
    {
        foreach (var camera in CloseUps)
            camera.SceneObject.SetActive(isNear);
        foreach (var thing in HiddenInCloseUp)
            thing.SetActive(!isNear);
    }

    /// <summary>Switches to a view in which the results cover no podium, or back.</summary>
    public void SetBesideResults(bool isBeside)
    {
        foreach (var camera in BesideResults)
            camera.SceneObject.SetActive(isBeside);
    }

    protected override void OnAwake()
    {
        RegisterVirtualCamera(CameraType.Regular, CameraRegular);
        RegisterVirtualCamera(CameraType.Wide, CameraWide);
        RegisterVirtualCamera(CameraType.Upright, CameraUpright);
        CameraRegular.SceneObject.SetActive(true);
    }
}

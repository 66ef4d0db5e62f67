using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>The stand on which the girl or the boy waits to be chosen.</summary>
public sealed class AvatarSelector : ZephraBehaviour
{
    private const string SELECT_GENDER_SOUND = "avatar_creator_select_gender";

    private VyxAvatarModel? avatarModel;
    private Camera? mainCamera;

    /// <summary>Tells the gender.</summary>
    public event EventHandler<string>? AvatarSelectedEvent;

    [Authored]
    public AvatarContentConstants.GenderType Gender { get; private set; }

    [Authored]
    private SkeletalAvatarRenderer Renderer { get; set; } = null!;

    public void Initialize() => RefreshModel(new VyxAvatarModel { Gender = Gender.ToString() });

    /// <summary>The skin takes its new colour when the new clothes are there.</summary>
    public void RefreshModel(VyxAvatarModel model)
    {
        avatarModel = model;
        Renderer.SetModel(model);
    }

    public VyxAvatarModel? GetCurrentAvatarModel() => avatarModel;

    public SkeletalAvatarRenderer GetCurrentAvatarRenderer() => Renderer;

    protected override void OnAwake()
    {
        mainCamera = App.Stage.MainCamera;
        this.Listen<CameraControllerEvent>(OnCameraEvent);
    }

    private void OnCameraEvent(CameraControllerEvent e)
    {
        if (e.Type != CameraControllerEventType.Tapped || !IsUnderPointer())
            return;

        AudioMappingController.Instance.PlaySound(SELECT_GENDER_SOUND);
        AvatarSelectedEvent?.Invoke(this, Gender.ToString());
    }

    private bool IsUnderPointer()
    {
        var isOnScreenElement = App.Events.Selected is not null || App.Events.IsOverUI(PointerEvent.LeftMouse) || App.Events.IsOverUI(0);
        return !isOnScreenElement
            && mainCamera.OrNull() is { Enabled: true } camera
            && App.Physics.RayCast(camera.ScreenRay(App.Input.MousePosition), out var hit)
            && hit.Collider.SceneObject == SceneObject;
    }
}

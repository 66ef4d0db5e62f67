using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Shows the girl or the boy in the avatar creator, and reports when the player clicks it.</summary>
public sealed class AvatarSelector : ZephraBehaviour
{
    private const string SELECT_GENDER_SOUND = "avatar_creator_select_gender";

    private VyxAvatarModel? avatarModel;
    private Camera? mainCamera;

    /// <summary>Raised when the player clicks the avatar. The argument is its gender.</summary>
    public event EventHandler<string>? AvatarSelectedEvent;

    [Authored]
    public AvatarContentConstants.GenderType Gender { get; private set; }

    [Authored]
    private SkeletalAvatarRenderer Renderer { get; set; } = null!;

    public void Initialize() => RefreshModel(new VyxAvatarModel { Gender = Gender.ToString() });

    /// <summary>Shows the model. The skin changes colour only when the new clothes have loaded.</summary>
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

using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>
/// In the clothes shop, points the camera at the body part that the chosen category dresses, until the player moves the camera himself.
/// </summary>
public sealed class ClothesshopCameraSwitchController : ZephraBehaviour
{
    private const string NoTag = "0";

    private VirtualCamera? currentAutomaticFocusCamera;

    public CameraFocusOffset CameraFocusOffset { get; set; } = null!;

    /// <summary>The object with the virtual camera for each category's tag. Their parents are moved to make room for the shop.</summary>
    public DictionaryOfShopTagIdsToTransforms CategoriesToCamRefs { get; set; } = new();

    public VirtualCamera InitialPosition { get; set; } = null!;

    public VirtualCamera UserControllerCamera { get; set; } = null!;

    public VYX2GestureZoomPanCamera CameraController { get; set; } = null!;

    public CameraBoundsController CameraBoundsController { get; set; } = null!;

    public void UpdateCameraOffsets()
    {
        foreach (var parent in CategoriesToCamRefs.Values.Select(camera => camera.Parent!).Distinct())
            parent.Position = CameraFocusOffset.GetDestination(parent);
    }

    /// <summary>Shows the whole avatar at once, in the part of the window that the shop leaves free.</summary>
    public void ShowInitialView()
    {
        UpdateCameraOffsets();
        var view = CameraFocusOffset.GetDestination(InitialPosition.Transform);
        currentAutomaticFocusCamera?.Enabled = false;
        currentAutomaticFocusCamera = null;
        UserControllerCamera.Enabled = true;
        UserControllerCamera.ForcePosition(view);

        // The rig moves the real camera only at the end of the frame. What is placed by the avatar may be laid out before that.
        CameraBoundsController.Camera.Transform.Position = view;
        CameraBoundsController.UpdateConfinementArea(view);
    }

    protected override void OnStart()
    {
        this.Listen<ClickCategoryRendererEvent>(OnCategoryClicked);
        this.Listen<ClickMultiShopCategoryEvent>(OnShopClicked);
        this.Listen<CameraControllerEvent>(OnControllerEvent);
        this.Listen<LooksEvent>(OnLooksEvent);
        ShowInitialView();
    }

    private void OnCategoryClicked(ClickCategoryRendererEvent e) => UpdateCameraFocus(e.Model.Category);

    private void OnShopClicked(ClickMultiShopCategoryEvent e) => UpdateCameraFocus(e.ShopConfig.Categories.FirstOrDefault());

    private void OnControllerEvent(CameraControllerEvent e)
    {
        if (e.Type is not (CameraControllerEventType.BeganPanning or CameraControllerEventType.BeganZooming))
            return;

        // The player's camera starts from the current picture, not from where he left that camera before.
        UserControllerCamera.Transform.Position = CameraBoundsController.Camera.Transform.Position;
        currentAutomaticFocusCamera?.Enabled = false;
        currentAutomaticFocusCamera = null;
        CameraBoundsController.UpdateConfinementArea();
        UserControllerCamera.Enabled = true;
    }

    private void OnLooksEvent(LooksEvent e)
    {
        if (e.Type == LooksEvent.EventType.LooksIsClosing)
        {
            CameraController.Enabled = true;
        }
        else if (e.Type == LooksEvent.EventType.LooksIsOpening)
        {
            CameraController.Enabled = false;
            FocusWith(InitialPosition);
        }
    }

    private void UpdateCameraFocus(SubCategory? category)
    {
        foreach (var tag in (category?.Settings as TagProviderSettings)?.TagIds ?? [])
        {
            if (CategoriesToCamRefs.Find(tag) is not { } place)
                continue;

            if (tag != NoTag)
                FocusWith(place.Get<VirtualCamera>()!);
            return;
        }
    }

    private void FocusWith(VirtualCamera camera)
    {
        UserControllerCamera.Enabled = false;
        currentAutomaticFocusCamera?.Enabled = false;
        currentAutomaticFocusCamera = camera;
        camera.Enabled = true;
    }
}

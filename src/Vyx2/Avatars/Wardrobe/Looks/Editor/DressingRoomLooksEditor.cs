using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>
/// The editor in which the player composes a look on the screen of a phone. Everything that he chooses is stored only in the look's
/// document: the avatar's pose, the background, the effect and the stickers, each with the item to which it belongs.
/// </summary>
public sealed partial class DressingRoomLooksEditor : UGCElementsEditor, IUGCEditor
{
    private const string BG = "backdrop_meadow";
    private const string DefaultMood = "default";
    private const string StickerLayer = LayerNames.VYX2_GENERIC_4;

    /// <summary>The height of the top bar in canvas units. The phone must stay below the bar.</summary>
    private const float TopBarHeight = 124f;

    /// <summary>The height of the phone with a small margin, in the units in which it is drawn.</summary>
    private const float PhoneHeight = 13.5f;

    /// <summary>The position of the avatar in the picture: in the centre, a little above the lower edge.</summary>
    private static readonly Vector3 AvatarOnPicture = new(0f, -1f, 0f);

    private CancellationTokenSource visit = new();
    private bool isReady;
    private float originalRenderCameraSize;
    private SceneObject avatar = null!;
    private (Transform? Parent, int Layer)? fittingRoomPlace;
    private LooksPhoneImage? phoneImage;
    private LooksEditorJokerPanel? jokerPanel;

    /// <summary>Raised with the picture of the look that is being published.</summary>
    public event Action<Texture>? PreviewGenerated;

    public Phone Phone { get; set; } = null!;

    /// <summary>The camera that shows the phone.</summary>
    public Camera EditorCamera { get; set; } = null!;

    /// <summary>The camera that shows the look on the phone's screen and takes its picture.</summary>
    public Camera RenderCamera { get; set; } = null!;

    /// <summary>The camera that shows the frame of the selected sticker, even where it extends beyond the phone.</summary>
    public Camera HandlesCamera { get; set; } = null!;

    public SpriteRenderer Flash { get; set; } = null!;

    public LooksCameraMan LooksCameraMan { get; set; } = null!;

    public LooksCameraController LooksCameraController { get; set; } = null!;

    public UGCModelFactory Factory { get; set; } = null!;

    /// <summary>The size of a new sticker, relative to its size on a page.</summary>
    public float StickerScale { get; set; } = 0.2f;

    public int MaxStickers { get; set; } = 20;

    private DressingRoomLooksViewer LooksViewer => (DressingRoomLooksViewer)Viewer;

    private AvatarElementModel Pose => LooksViewer.GetAvatarElementModel();

    private SkeletalAvatarPreview AvatarPreview => LooksViewer.GetAvatarPreview();

    public async Task Init(SkeletalAvatarPreview avatarPreview)
    {
        CurrentLooksEditor.Value = this;
        this.Listen<PurchaseSuccessEvent>(OnPurchaseSuccess);
        avatar = avatarPreview.GetAvatarRenderer().SceneObject;
        await LooksViewer.Init(avatarPreview, LooksViewer.GetBounds(), Lifetime);

        RenderCamera.OrthographicSize = originalRenderCameraSize = LooksViewer.GetBounds().Size.Y;
        Phone.PublishButtonPressed += PublishRequested;
        Phone.ToggleWalkButtonPressed += ToggleAnimation;
        Phone.ToggleCarriableButtonPressed += ToggleCarriableAnimation;
        phoneImage = (LooksPhoneImage)Managers.UIManager.OpenByIdAndType(LooksPhoneImage.LoadableId, typeof(LooksPhoneImage), nameof(UIConfig.FixedLayers.Back));
        (phoneImage.Phone, phoneImage.Viewer) = (Phone.Animator, EditorCamera);
    }

    public void Show() => ShowLook(visit.Token).Detach("The looks editor did not open");

    public void Hide()
    {
        visit.Cancel();
        visit = new CancellationTokenSource();
        isReady = false;
        LooksViewer.Hide();
        Phone.Hide();
        phoneImage.OrNull()?.Visible = false;
        Enabled = false;
    }

    /// <summary>Empties the look and returns the avatar to the fitting room.</summary>
    public void OnResetLook()
    {
        ResetBackground();
        ResetMood();
        ResetEmote();
        ResetCarriable();
        ResetEffect();
        ResetStickers();
        (LooksViewer.Title, LooksViewer.Privacy) = (null, PrivacyStatusStrings.Public);
        LooksViewer.UpdateAvatarAnimation();
        LooksViewer.UpdateCarriableAnimation();
        ReturnAvatar();
    }

    public void SetJokerPanel(LooksEditorJokerPanel panel)
    {
        jokerPanel = panel;
        panel.SetContext(Manipulator, this);
    }

    public void OnDimensionsChanged(PixelSize screenSize) => AdjustCamera();

    public void ToggleAnimation()
    {
        if (!string.IsNullOrEmpty(Pose.Emote.Name))
            return;

        Pose.MoodAnimationState = Pose.MoodAnimationState == DressingRoomLooksViewer.Idle ? DressingRoomLooksViewer.Walk : DressingRoomLooksViewer.Idle;
        LooksViewer.UpdateAvatarAnimation();
    }

    public void ToggleCarriableAnimation()
    {
        if (!string.IsNullOrEmpty(Pose.Carriable?.Name))
            LooksViewer.ToggleCarriableAnimationType();
    }

    public override void SetSelection(UGCElement element)
    {
        LooksCameraController.PanningEnabled = false;
        Selection.SetSelection(element);
        Manipulator.SetSelectedElement(element);
        jokerPanel.OrNull()?.Show(element);
        LetEscapeDeselect(Deselect);
    }

    public override void Deselect()
    {
        base.Deselect();
        Selection.ClearSelection();
        LooksCameraController.PanningEnabled = true;
        jokerPanel.OrNull()?.Hide();
        LetEscapeDeselect(null);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Selection.Camera = HandlesCamera;
        Selection.PageCamera = RenderCamera;
    }

    protected override void OnDestroyed()
    {
        visit.Cancel();
        foreach (var item in ItemsInUse)
            item.IsUsed = false;
        if (CurrentLooksEditor.Value == this)
            CurrentLooksEditor.Value = null;
        UIUtility.CloseUiLoadable(phoneImage);
        base.OnDestroyed();
    }

    private async Task ShowLook(CancellationToken token)
    {
        AdjustCamera();
        fittingRoomPlace ??= (avatar.Transform.Parent, avatar.Layer);
        PlaceAvatar(Viewer.Transform, AvatarOnPicture, App.Layers.Number(LayerNames.VYX2_GENERIC_4));
        RenderCamera.OrthographicSize = originalRenderCameraSize;
        await LooksViewer.Show(BG, token);
        SetBackgroundBounds();

        // The phone looks for its buttons only when it is shown, so they must be there by then.
        (await phoneImage!.WaitUntilLoaded(token)).Visible = true;
        Enabled = true;
        Phone.Show();
        LooksViewer.RememberAsStored();

        // A look that is published replaces the unsaved one, so it must be complete.
        Phone.SetPublishButtonEnabled(false);
        if (!await TakeUpUnsavedWork(token))
        {
            UnsavedWorkDelayed.Tell(LooksViewer);
            await DressingRoomLooks.Instance!.Close();
            return;
        }

        Phone.SetPublishButtonEnabled(true);
        isReady = true;
        EnableAutoSave();
        LooksViewer.UpdateAvatarAnimation();
        LooksViewer.UpdateCarriableAnimation();
    }

    /// <summary>Places the phone where the avatar stood, as large as the space beside the shop allows.</summary>
    private void AdjustCamera()
    {
        var unitsPerPixel = 2f * EditorCamera.OrthographicSize / App.Screen.Height;
        var room = AvatarPreview.GetAvatarCamera().PixelArea;
        var height = room.Height - TopBarHeight * App.Screen.Height / Managers.UIManager.RootCanvas!.RectTransform.Height;
        var middle = EditorCamera.ScreenToWorld(new(AvatarPreview.GetAvatarScreenPosition().X, room.YMin + height / 2f, 0f));
        Phone.Transform.Position = middle with { Z = Phone.Transform.Position.Z };
        Phone.Transform.LocalScale = new(height * unitsPerPixel / PhoneHeight);
        LooksCameraMan.AdjustCameraViewport();
    }

    private void SetBackgroundBounds()
    {
        if (LooksViewer.GetBackgroundElement()?.GetBounds() is not { } bounds)
            return;

        LooksCameraMan.SetBounds(Rect.FromEdges(bounds.Min.X, bounds.Min.Y, bounds.Max.X, bounds.Max.Y));
        LooksCameraMan.ApplyZoomBounds();
        LooksCameraMan.ApplyBounds();
    }

    private void ReturnAvatar()
    {
        if (fittingRoomPlace is { } place && avatar.IsAlive())
            PlaceAvatar(place.Parent, Vector3.Zero, place.Layer);
        fittingRoomPlace = null;
    }

    private void PlaceAvatar(Transform? parent, Vector3 position, int layer)
    {
        avatar.Transform.SetParent(parent, keepWorldPlacement: false);
        avatar.Transform.LocalPosition = position;
        RoomContentUtil.SetLayerToSelfAndChildren(avatar, layer);
    }
}

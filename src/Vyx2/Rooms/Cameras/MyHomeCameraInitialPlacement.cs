using System.Numerics;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>
/// Centres the camera on the home and not on the avatar, because the owner may furnish the home without being in it. While the home is edited, the
/// house is shown beside the shop. In a portrait window a view of the avatar would show little but the door, so the house fills the width there.
/// </summary>
public sealed class MyHomeCameraInitialPlacement : ChatroomCameraInitialPlacement
{
    private const float WallHeight = 3f;
    private const float Margin = 1.06f;

    /// <summary>Fraction of the house's width that is visible in a portrait window. Only the tips of the floor are cut off.</summary>
    private const float SeenAcross = 0.8f;

    private Rect roomBounds;
    private bool wasHigh;

    public float CameraDistanceWhenStartingInEditMode { get; set; } = 150f;

    /// <summary>The floor of the house, in x and z.</summary>
    public Rect House { get; set; }

    /// <summary>The part of a landscape window that the shop leaves free, in fractions of the window.</summary>
    public Rect BesideShop { get; set; } = new(0f, 0f, 1f, 1f);

    /// <summary>The part of a portrait window that the shop leaves free, in fractions of the window.</summary>
    public Rect AboveShop { get; set; } = new(0f, 0f, 1f, 1f);

    /// <summary>The part of the window that the shop leaves free now, in fractions of the window.</summary>
    public Rect FreeOfShop => IsHigh ? AboveShop : BesideShop;

    private static bool IsHigh => App.Screen.Height > App.Screen.Width;

    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<MyHomeEditorEvent>(OnEditorEvent);
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    protected override void OnDestroyed()
    {
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        base.OnDestroyed();
    }

    protected override void OnRoomLoaded(Rect bounds)
    {
        roomBounds = Rect.FromEdges(bounds.XMin, MathF.Min(bounds.YMin, bounds.YMax), bounds.XMax, MathF.Max(bounds.YMin, bounds.YMax));
        if (CurrentMyHomeEditor.EditorUi is not null)
            ShowBesideShop();
        else
            ShowWhole();
    }

    protected override void PlaceCameraAtAvatar()
    {
        if (IsHigh)
            ShowWhole();
        else
            base.PlaceCameraAtAvatar();
    }

    private void ShowWhole()
    {
        wasHigh = IsHigh;
        if (IsHigh)
        {
            ShowAcross();
            return;
        }

        base.OnRoomLoaded(roomBounds);
        PlaceCameraAt(CameraTransform.Right * roomBounds.Center.X + CameraTransform.Up * roomBounds.Center.Y, CameraDistanceWhenStartingInEditMode);
    }

    /// <summary>Fills the width of the window with the house. The camera may follow the avatar only as far as the house reaches.</summary>
    private void ShowAcross()
    {
        var house = HouseInView();
        var width = house.Width * SeenAcross;
        Show(house.Center, width / CameraBoundsController.Camera.Aspect, Rect.FromEdges(house.XMin, roomBounds.YMin, house.XMax, roomBounds.YMax));
    }

    public void ShowBesideShop()
    {
        var (camera, free, house) = (CameraBoundsController.Camera, FreeOfShop, HouseInView());
        var height = MathF.Max(house.Height / free.Height, house.Width / (free.Width * camera.Aspect)) * Margin;
        Show(house.Center - ((free.Center - new Vector2(0.5f)) * new Vector2(height * camera.Aspect, height)), height, roomBounds);
    }

    /// <summary>The rectangle that the house covers, measured along the camera's axes like the bounds.</summary>
    private Rect HouseInView()
    {
        var (right, up) = (CameraTransform.Right, CameraTransform.Up);
        return Rect.FromEdges(
            Vector3.Dot(new Vector3(House.XMin, 0f, House.YMin), right), Vector3.Dot(new Vector3(House.XMax, 0f, House.YMin), up),
            Vector3.Dot(new Vector3(House.XMax, 0f, House.YMax), right), Vector3.Dot(new Vector3(House.XMin, WallHeight, House.YMax), up));
    }

    /// <summary>Shows a part of the home. If it reaches beyond the bounds, they are widened, which shows a little more of the garden.</summary>
    private void Show(Vector2 middle, float height, Rect bounds)
    {
        var camera = CameraBoundsController.Camera;
        var half = new Vector2(height * camera.Aspect, height) / 2f;
        var (low, high) = (middle - half, middle + half);
        base.OnRoomLoaded(Rect.FromEdges(
            MathF.Min(low.X, bounds.XMin), MathF.Min(low.Y, bounds.YMin), MathF.Max(high.X, bounds.XMax), MathF.Max(high.Y, bounds.YMax)));
        PlaceCameraAt(CameraTransform.Right * middle.X + CameraTransform.Up * middle.Y, height / 2f / MathF.Tan(camera.FieldOfView / 2f * Maths.DegreesToRadians));
    }

    private void OnEditorEvent(MyHomeEditorEvent e)
    {
        if (e.Type == MyHomeEditorEvent.EventType.Opened)
            ShowBesideShop();
        else if (e.Type == MyHomeEditorEvent.EventType.Closed)
            ShowOwnerAgain();
    }

    /// <summary>Shows the home and follows the owner's avatar again. It may have returned to the room before the editor has closed.</summary>
    private void ShowOwnerAgain()
    {
        ShowWhole();
        PlaceCameraAtAvatar();
        EventBus.Instance.Publish(new CameraBehaviourEvent(CameraBehaviourEvent.EventType.SwitchToFollowAvatarCamera));
    }

    private void OnDimensionsChanged(PixelSize size)
    {
        if (CurrentMyHomeEditor.EditorUi is not null)
            ShowBesideShop();
        else if (IsHigh != wasHigh && roomBounds.Width > 0f)
            ShowOwnerAgain();
    }
}

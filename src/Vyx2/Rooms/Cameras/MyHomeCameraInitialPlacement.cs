using System.Numerics;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>
/// Begins with the middle of a home, for its owner may furnish it without standing in it. While he does, the house stands beside the shop.
/// A high window would show little more than the door around the avatar, so there the house fills its width.
/// </summary>
public sealed class MyHomeCameraInitialPlacement : ChatroomCameraInitialPlacement
{
    private const float WallHeight = 3f;
    private const float Margin = 1.06f;

    /// <summary>The share of the house's width that a high window shows; only the tips of the floor lie beyond.</summary>
    private const float SeenAcross = 0.8f;

    private Rect roomBounds;
    private bool wasHigh;

    public float CameraDistanceWhenStartingInEditMode { get; set; } = 150f;

    /// <summary>The floor of the house, in x and z.</summary>
    public Rect House { get; set; }

    /// <summary>The part of the window that the shop leaves free, from 0 to 1.</summary>
    public Rect BesideShop { get; set; } = new(0f, 0f, 1f, 1f);

    /// <summary>The same in a window that is higher than wide.</summary>
    public Rect AboveShop { get; set; } = new(0f, 0f, 1f, 1f);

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

    /// <summary>The camera follows the avatar no farther than the house reaches, so that most of it always stays in view.</summary>
    private void ShowAcross()
    {
        var house = HouseInView();
        var width = house.Width * SeenAcross;
        Show(house.Center, width / CameraBoundsController.Camera.Aspect, Rect.FromEdges(house.XMin, roomBounds.YMin, house.XMax, roomBounds.YMax));
    }

    private void ShowBesideShop()
    {
        var (camera, free, house) = (CameraBoundsController.Camera, IsHigh ? AboveShop : BesideShop, HouseInView());
        var height = MathF.Max(house.Height / free.Height, house.Width / (free.Width * camera.Aspect)) * Margin;
        Show(house.Center - ((free.Center - new Vector2(0.5f)) * new Vector2(height * camera.Aspect, height)), height, roomBounds);
    }

    /// <summary>Measured along the axes of the camera, as bounds are.</summary>
    private Rect HouseInView()
    {
        var (right, up) = (CameraTransform.Right, CameraTransform.Up);
        return Rect.FromEdges(
            Vector3.Dot(new Vector3(House.XMin, 0f, House.YMin), right), Vector3.Dot(new Vector3(House.XMax, 0f, House.YMin), up),
            Vector3.Dot(new Vector3(House.XMax, 0f, House.YMax), right), Vector3.Dot(new Vector3(House.XMin, WallHeight, House.YMax), up));
    }

    /// <summary>What is shown may reach beyond the bounds, to a little more of the garden.</summary>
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

    /// <summary>Who leaves without saving is in his home before the shop has gone.</summary>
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

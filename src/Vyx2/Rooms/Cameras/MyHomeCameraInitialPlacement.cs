using System.Numerics;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Begins with the middle of a home, for its owner may furnish it without standing in it. While he does, the house stands beside the shop.</summary>
public sealed class MyHomeCameraInitialPlacement : ChatroomCameraInitialPlacement
{
    private const float WallHeight = 3f;
    private const float Margin = 1.06f;

    private Rect roomBounds;

    public float CameraDistanceWhenStartingInEditMode { get; set; } = 150f;

    /// <summary>The floor of the house, in x and z.</summary>
    public Rect House { get; set; }

    /// <summary>The part of the window that the shop leaves free, from 0 to 1.</summary>
    public Rect BesideShop { get; set; } = new(0f, 0f, 1f, 1f);

    /// <summary>The same in a window that is higher than wide.</summary>
    public Rect AboveShop { get; set; } = new(0f, 0f, 1f, 1f);

    protected override void OnAwake()
    {
        base.OnAwake();
        EventBus.Instance.BindToEvent<MyHomeEditorEvent>(OnEditorEvent);
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    protected override void OnDestroyed()
    {
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        EventBus.Instance.UnbindFromEvent<MyHomeEditorEvent>(OnEditorEvent);
        base.OnDestroyed();
    }

    protected override void OnRoomLoaded(Rect bounds)
    {
        roomBounds = bounds;
        if (CurrentMyHomeEditor.EditorUi is not null)
            ShowBesideShop();
        else
            ShowWhole();
    }

    private void ShowWhole()
    {
        base.OnRoomLoaded(roomBounds);
        PlaceCameraAt(CameraTransform.Right * roomBounds.Center.X + CameraTransform.Up * roomBounds.Center.Y, CameraDistanceWhenStartingInEditMode);
    }

    private void ShowBesideShop()
    {
        var (camera, free) = (CameraBoundsController.Camera, App.Screen.Height > App.Screen.Width ? AboveShop : BesideShop);
        var (right, up) = (CameraTransform.Right, CameraTransform.Up);
        ReadOnlySpan<Vector3> corners =
            [new(House.XMin, 0f, House.YMin), new(House.XMax, 0f, House.YMax), new(House.XMax, 0f, House.YMin), new(House.XMin, WallHeight, House.YMax)];
        var house = Rect.FromEdges(Vector3.Dot(corners[0], right), Vector3.Dot(corners[2], up), Vector3.Dot(corners[1], right), Vector3.Dot(corners[3], up));
        var height = MathF.Max(house.Height / free.Height, house.Width / (free.Width * camera.Aspect)) * Margin;
        var view = new Vector2(height * camera.Aspect, height);
        var middle = house.Center - ((free.Center - new Vector2(0.5f)) * view);

        // Beside the shop one may see a little more of the garden than else.
        var (low, high) = (middle - (view / 2f), middle + (view / 2f));
        base.OnRoomLoaded(Rect.FromEdges(
            MathF.Min(low.X, roomBounds.XMin), MathF.Min(low.Y, roomBounds.YMin), MathF.Max(high.X, roomBounds.XMax), MathF.Max(high.Y, roomBounds.YMax)));
        PlaceCameraAt(right * middle.X + up * middle.Y, height / 2f / MathF.Tan(camera.FieldOfView / 2f * Maths.DegreesToRadians));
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
    }
}

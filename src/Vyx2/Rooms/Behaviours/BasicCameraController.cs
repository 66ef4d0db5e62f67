/*
 * Turns touch and mouse input into camera movement, or into taps for the room viewer when the
 * pointer has not dragged. Input is ignored until the room has loaded, since only then are the
 * bounds known. After that, each frame tries one or two touches first and falls back to the mouse
 * if they were not handled. Dragging, zooming and centring all end in ApplyBounds, which pushes
 * the view back inside the room's scroll area.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Vyx2.Rooms;

/// <summary>Pans and zooms an orthographic camera over a room, and passes taps on to the room viewer on the same object.</summary>
public sealed class BasicCameraController : Component
{
    /// <summary>
    /// Compared with a squared length in world units, so a finger has to move the grabbed point by
    /// 0.1 units before a drag begins.
    /// </summary>
    private const float LeastSquaredTouchDrag = 0.01f;
    private const float SmallestSize = 0.7f;
    private const float LargestSize = 5f;
    private const float ZoomPerNotch = 1.1f;
    private const float LeastWheel = 0.001f;

    private Camera? mainCamera;
    private RoomViewer roomViewer = null!;
    private Rect screenBounds;
    private bool ready;

    /// <summary>The point of the world that the player has grabbed. It stays under the pointer while he drags.</summary>
    private Vector3 dragPos;

    private float pinchDistance;
    private bool mouseButtonDown;
    /// <summary>
    /// Stays true when one finger of a pinch is lifted, so that the remaining finger neither pans
    /// nor taps before it is lifted too.
    /// </summary>
    private bool zooming;
    private bool dragging;

    public bool PanningEnabled { get; set; } = true;

    public bool ZoomingEnabled { get; set; } = true;

    public static bool PressedOnUI() => App.Events.Selected is not null;

    public void CenterCameraOn(Vector3 position)
    {
        if (!mainCamera.IsAlive())
            return;

        // Backs the camera away along its line of sight, so that the position lies halfway to the
        // far plane: with Far at 100, it is 50 units ahead.
        mainCamera.Transform.LocalPosition = position - mainCamera.Transform.Forward * (mainCamera.Far / 2f);
        ApplyBounds();
    }

    public void ApplyBounds()
    {
        if (!mainCamera.IsAlive())
            return;

        var eye = mainCamera.Transform;
        var (seenMin, seenMax) = (CornerOfView(Vector2.Zero), CornerOfView(Vector2.One));
        var (min, max) = (Vector2.Min(screenBounds.Min, screenBounds.Max), Vector2.Max(screenBounds.Min, screenBounds.Max));
        // Works per axis in the camera's own directions. If the bounds run from 0 to 10 and the
        // view from -1 to 5, the correction is +1 and the view becomes 0 to 6. A view inside the
        // bounds gets zero.
        var correction = Vector2.Max(min - seenMin, Vector2.Zero) - Vector2.Max(seenMax - max, Vector2.Zero);
        eye.LocalPosition += eye.LocalToWorldDirection(new Vector3(correction, 0f));

        Vector2 CornerOfView(Vector2 corner) => eye.WorldToLocalDirection(mainCamera.ViewportToWorld(new Vector3(corner, 0f))).AsVector2();
    }

    protected override void OnCreated()
    {
        mainCamera = App.Stage.MainCamera;
        roomViewer = this.Get<RoomViewer>() ?? throw new InvalidOperationException($"{Name} has no viewer for its camera.");
        roomViewer.OnRoomLoaded += OnRoomLoaded;
    }

    protected override void OnFrame()
    {
        if (!ready || !mainCamera.IsAlive())
            return;

        var isHandled = App.Input.Touches switch
        {
            [var touch] => HandleTouch(mainCamera, touch),
            [var first, var second] => ZoomingEnabled && HandlePinch(mainCamera, first, second),
            _ => false,
        };
        if (!isHandled)
            HandleMouse(mainCamera, App.Input);
    }

    private void OnRoomLoaded()
    {
        (screenBounds, ready) = (roomViewer.ScrollRect, true);
        // Needs screenBounds from the line above, because centring also applies the bounds.
        CenterCameraOn(Vector3.Zero);
    }

    private bool HandleTouch(Camera camera, Touch touch)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                dragPos = camera.ScreenRay(touch.Position).Origin;
                return true;
            case TouchPhase.Moved:
                return !zooming && Drag(camera, touch.Position, LeastSquaredTouchDrag);
            case TouchPhase.Ended:
                if (!dragging && !zooming && !PressedOnUI())
                    roomViewer.HandleInputAction(touch.Position);
                zooming = dragging = false;
                return true;
            default:
                return false;
        }
    }

    private bool HandlePinch(Camera camera, Touch first, Touch second)
    {
        var distance = Vector2.Distance(first.Position, second.Position);
        if (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began)
        {
            (zooming, pinchDistance) = (true, distance);
        }
        else if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved)
        {
            // The ratio to the previous distance makes zooming gradual: fingers going from 100 to
            // 110 pixels apart give a factor of 1.1. Zero distances are skipped, as they give no
            // usable factor.
            if (distance > 0f && pinchDistance > 0f)
                Zoom(camera, distance / pinchDistance);
            pinchDistance = distance;
        }
        else if (first.Phase == TouchPhase.Ended && second.Phase == TouchPhase.Ended)
        {
            zooming = false;
        }
        else
        {
            return false;
        }

        return true;
    }

    private void HandleMouse(Camera camera, InputState input)
    {
        var (isPressed, isReleased) = (input.WasButtonPressed(0), input.WasButtonReleased(0));
        if (isPressed)
            (dragPos, mouseButtonDown) = (camera.ScreenRay(input.MousePosition).Origin, true);

        if (isReleased)
        {
            if (!dragging && !PressedOnUI())
                roomViewer.HandleInputAction(input.MousePosition);
            dragging = mouseButtonDown = false;
        }

        // The wheel is read only in frames without a press, a release or a drag in progress.
        if (isPressed || isReleased || (mouseButtonDown && Drag(camera, input.MousePosition, RoomConfig.Instance.MinimumMouseDragDistance)))
            return;

        // Notches multiply: a wheel value of 2 gives 1.21, and -2 gives its inverse, which zooms
        // out by the same amount.
        if (ZoomingEnabled && MathF.Abs(input.Wheel.Y) > LeastWheel)
            Zoom(camera, MathF.Pow(ZoomPerNotch, input.Wheel.Y));
    }

    private bool Drag(Camera camera, Vector2 pointer, float leastSquaredDistance)
    {
        var moved = camera.ScreenRay(pointer).Origin - dragPos;
        // The threshold counts only until the drag has begun; afterwards even the smallest
        // movement pans.
        if (!PanningEnabled || PressedOnUI() || (!dragging && moved.LengthSquared() < leastSquaredDistance))
            return false;

        dragging = true;
        camera.Transform.Position -= moved;
        ApplyBounds();
        // ApplyBounds may have held the camera back, so the point now under the pointer is grabbed
        // anew. Otherwise the pointer would first have to make up the excess before the view moved
        // back.
        dragPos = camera.ScreenRay(pointer).Origin;
        return true;
    }

    private void Zoom(Camera camera, float factor)
    {
        camera.OrthographicSize = Math.Clamp(camera.OrthographicSize / factor, SmallestSize, LargestSize);
        ApplyBounds();
    }
}

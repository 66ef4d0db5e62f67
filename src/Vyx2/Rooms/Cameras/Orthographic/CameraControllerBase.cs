/*
 * Turns touches, mouse buttons and the wheel into movement and zoom of the camera that the
 * CameraManBase on the same object holds. OnUpdate detects presses, runs zoom and slide, then
 * applies the bounds and raises OnCameraUpdated, while TouchManager events deliver moves and
 * releases. A press records the grabbed point in dragPos, moving past a threshold makes it a drag,
 * and the release either hands the last movement to slide or may count as a click. Drag and zoom
 * shift the camera so that the world point under dragPos stays under the pointer. CameraConfig
 * must be set before input arrives.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Lets the player drag, fling and zoom an orthographic camera, and reports clicks, which are presses without a drag.</summary>
public class CameraControllerBase : ZephraBehaviour
{
    private const float UnreportedDpi = 92f;
    private const float SlowestSlide = 0.0001f;
    private const float NoticeableSlide = 0.01f;

    private TouchManager? touchManager;
    /// <summary>
    /// World movement of the last move step, which a release after a drag turns into the slide. It
    /// is zero if that step was too slow.
    /// </summary>
    private Vector3 deltaInputPositions;

    /// <summary>Movement of the camera after a fling, in world units per frame.</summary>
    private Vector3 slide;

    /// <summary>The screen point that the player has grabbed for dragging or zooming.</summary>
    private Vector2 dragPos;

    private double timeOfMouseDown;
    private float pinchDistance;
    private int touchCount;
    private bool mouseDown;
    private bool clickedOnUi;
    private bool isDragging;
    private bool isZooming;

    public event Action? MouseDownCallback;

    /// <summary>Raised in each frame in which the view has moved, after the camera has been moved back into its bounds.</summary>
    public event Action? OnCameraUpdated;

    public ChatroomCameraControlConfig CameraConfig { get; set; } = null!;

    /// <summary>Other classes invoke this to make the camera go to a target.</summary>
    [NotAuthored]
    public FocusEvent? OnFocusEvent { get; set; }

    /// <summary>
    /// Receives the plain screen position, without the conversion by GetCalculatedScreenPos.
    /// </summary>
    [NotAuthored]
    public Action<Vector2>? ClickCallback { get; set; }

    public bool PanningEnabled { get; set; } = true;

    public bool ZoomingEnabled { get; set; } = true;

    protected CameraManBase CameraMan { get; private set; } = null!;

    protected bool WasSlidingWhenMousedDown { get; private set; }

    private static IReadOnlyList<Touch> Touches => App.Input.Touches;

    /// <summary>
    /// Falls back to a fixed value when the screen reports less than 1, because distances are
    /// divided by it.
    /// </summary>
    private static float Dpi => App.Screen.PixelsPerInch >= 1f ? App.Screen.PixelsPerInch : UnreportedDpi;

    protected static Vector2 Centre => Touches.Count == 0 ? App.Input.MousePosition : Touches.Aggregate(Vector2.Zero, (sum, touch) => sum + touch.Position) / Touches.Count;

    private Camera Camera => CameraMan.MainCamera;

    protected override void OnAwake()
    {
        CameraMan = this.Get<CameraManBase>()!;
        // Initialize settles which camera is used, so it must run before MainCamera is read.
        CameraMan.Initialize();
    }

    protected override void OnEnabled()
    {
        // Kept in a field so that OnDisabled unsubscribes from this same instance.
        touchManager = TouchManager.Instance;
        touchManager?.OnUp += OnInputUp;
        touchManager?.OnMove += OnInputMove;
    }

    protected override void OnDisabled()
    {
        touchManager?.OnUp -= OnInputUp;
        touchManager?.OnMove -= OnInputMove;
    }

    protected override void OnUpdate()
    {
        if (App.Input.WasButtonPressed(0) || Touches.Any(touch => touch.Phase == TouchPhase.Began))
            OnInputDown();
        FollowTouchCount();

        var size = Camera.OrthographicSize;
        isZooming = (Touches.Count > 1 || App.Input.WheelAxis != 0f) && Zoom();
        // Read before SlideCamera, which may set slide to zero, so that the last step of a slide
        // is still bounded and reported.
        var isSliding = slide != Vector3.Zero;
        if (isSliding)
            SlideCamera();
        if (!isSliding && !isDragging && size == Camera.OrthographicSize)
            return;

        CameraMan.ApplyBounds();
        OnCameraUpdated?.Invoke();
    }

    protected override void OnDestroyed() => OnCameraUpdated = null;

    protected virtual void OnInputDown()
    {
        mouseDown = true;
        // Must be read before the next line stops the slide.
        WasSlidingWhenMousedDown = slide.Length() > NoticeableSlide;
        slide = Vector3.Zero;
        // A further finger leaves clickedOnUi as the earlier press set it. FollowTouchCount then
        // moves the grabbed point to the new centre.
        if (Touches.Count <= 1)
        {
            dragPos = GetCalculatedScreenPos(Centre);
            clickedOnUi = TouchDownOnUI();
            deltaInputPositions = Vector3.Zero;
        }

        if (clickedOnUi)
            return;

        // Several fingers count as a drag at once, so the next release ends a drag and does not
        // click. OnStartedDragging is not called on this path.
        if (Touches.Count > 1)
        {
            isDragging = true;
            return;
        }

        timeOfMouseDown = App.Clock.Time;
        MouseDownCallback?.Invoke();
    }

    protected virtual void OnInputUp(TouchData? touch)
    {
        if (isDragging)
            (slide, isDragging) = (deltaInputPositions, false);
        else if (!TouchUpOnUI() && !IsSlidingPreventingClick() && App.Clock.Time - timeOfMouseDown < CameraConfig.ClickTimeThresholdInSeconds && touch is null or { FingerId: 0 })
            HandleClick();

        WasSlidingWhenMousedDown = false;
        // Stays set while another finger is down. With a mouse there are no touches, so it is
        // cleared. HandleClick needs it, so this comes after the click.
        mouseDown &= Touches.Any(finger => finger.Phase < TouchPhase.Ended);
    }

    protected virtual bool IsSlidingPreventingClick() => false;

    protected virtual void OnInputMove(TouchData touch)
    {
        if (!PanningEnabled || clickedOnUi || !mouseDown)
            return;

        FollowTouchCount();
        var current = GetCalculatedScreenPos(Centre);

        // With several fingers, each of them reports the same movement. It must count only once.
        if (current == dragPos && Touches.Count > 1)
            return;

        // The camera moves against the pointer, so that the grabbed world point stays under it.
        // Both points must be read before the camera moves.
        deltaInputPositions = WorldPointUnder(dragPos) - WorldPointUnder(current);
        // Squared inches: at 92 pixels per inch, 9.2 pixels give 0.1 * 0.1 = 0.01, the default
        // drag threshold. Until the drag starts, dragPos stays at the press, so small moves add
        // up.
        var moved = ((current - dragPos) / Dpi).LengthSquared();
        if (isDragging)
        {
            Camera.Transform.Position += deltaInputPositions;
            CameraMan.ApplyBounds();
            dragPos = current;
        }
        else if (moved >= CameraConfig.MinimumMouseDragDistance)
        {
            isDragging = true;
            OnStartedDragging();
        }

        // Drops the fling after a slow step. With the default 0.0001 and a frame of 0.02 s, moved
        // must reach 0.005 square inches, which is about 0.07 inches.
        if (moved * App.Clock.DeltaTime < CameraConfig.SlideVelocityThreshold)
            deltaInputPositions = Vector3.Zero;
    }

    protected virtual void OnStartedDragging()
    {
    }

    protected virtual void HandleClick()
    {
        if (mouseDown && !clickedOnUi)
            ClickCallback?.Invoke(Touches.Count > 0 ? Touches[0].Position : App.Input.MousePosition);
    }

    protected virtual bool TouchDownOnUI() => App.Events.IsOverUI() || (Touches.Count > 0 && App.Events.RayCastAll(Centre).Exists(hit => hit.IsUI));

    protected virtual bool TouchUpOnUI() => App.Events.IsOverUI() || Touches.Any(touch => touch.Phase == TouchPhase.Ended && App.Events.IsOverUI(touch.Finger));

    /// <summary>
    /// The count is checked because All is true for an empty list, which would block zooming with
    /// the wheel.
    /// </summary>
    protected virtual bool AllFingersOnUI() => Touches.Count > 0 && Touches.All(touch => App.Events.IsOverUI(touch.Finger));

    /// <summary>Converts a screen position for cameras that draw into a picture and not onto the whole screen.</summary>
    protected virtual Vector2 GetCalculatedScreenPos(Vector2 screenPosition) => screenPosition;

    /// <summary>
    /// Also moves dragPos to the pointer, so that Zoom keeps the world point under the mouse in
    /// place.
    /// </summary>
    protected virtual float GetMouseScrollDelta()
    {
        if (App.Events.IsOverUI() || App.Input.WheelAxis == 0f)
            return 0f;

        dragPos = GetCalculatedScreenPos(App.Input.MousePosition);
        return App.Input.WheelAxis * CameraConfig.ScrollWheelScaleFactor;
    }

    /// <summary>Called in each frame in which the zoom changes, not only in the first.</summary>
    protected virtual void OnStartedZooming()
    {
    }

    private static float CalculatePinchDistance() => Touches.Count == 0 ? 0f : Vector2.Distance(Centre, Touches[0].Position);

    private Vector3 WorldPointUnder(Vector2 screenPosition) => Camera.ScreenRay(screenPosition).Origin;

    /// <summary>Restarts the drag when a finger is added or lifted. The centre of all fingers jumps then, but the camera must not.</summary>
    private void FollowTouchCount()
    {
        // OnUpdate and OnInputMove both call this, so whichever first sees the new count resets
        // the grabbed point before using it.
        if (Touches.Count == touchCount)
            return;

        touchCount = Touches.Count;
        if (touchCount > 0)
            (dragPos, pinchDistance) = (GetCalculatedScreenPos(Centre), CalculatePinchDistance());
    }

    private void SlideCamera()
    {
        if (Touches.Count > 0 || App.Input.IsButtonDown(0))
            return;

        // With the default 3 and a frame of 0.02 s the slide keeps 94% of its length. Max stops a
        // frame longer than a third of a second from reversing it.
        slide *= MathF.Max(0f, 1f - App.Clock.DeltaTime * CameraConfig.SlideDecelerationMultiplier);
        if (slide.Length() <= SlowestSlide)
            slide = Vector3.Zero;
        Camera.Transform.Position += slide;
    }

    private bool Zoom()
    {
        if (!ZoomingEnabled || AllFingersOnUI())
            return false;

        // The first frame of a pinch takes the present distance as its reference, so the view does
        // not jump.
        if (!isZooming)
            pinchDistance = CalculatePinchDistance();
        var delta = CalculateZoomDelta();
        if (delta == 0f)
            return true;

        OnStartedZooming();
        // Read before the size changes. The difference afterwards is how far the zoom has
        // displaced this point, and the camera is moved by that much.
        var before = WorldPointUnder(dragPos);
        Camera.OrthographicSize = Math.Clamp(Camera.OrthographicSize - delta, CameraConfig.MinimumZoom, CameraConfig.MaximumZoom);
        // Comes after the clamp, so narrow bounds can push the size below MinimumZoom.
        CameraMan.ApplyZoomBounds();
        Camera.Transform.Position += before - WorldPointUnder(dragPos);
        return true;
    }

    /// <summary>
    /// A positive result zooms in. Pinching scales with the current size: if the finger moves 46
    /// pixels away from the centre at 92 pixels per inch and size 4, the result is 0.5 * 4 = 2, and
    /// the size falls to 2.
    /// </summary>
    private float CalculateZoomDelta()
    {
        if (Touches.Count < 2)
            return GetMouseScrollDelta();

        (var before, pinchDistance) = (pinchDistance, CalculatePinchDistance());
        return (pinchDistance - before) * Camera.OrthographicSize / Dpi;
    }
}

/*
 * Moves the body of a virtual camera, VCamRB, by pan, pinch and wheel, measured on a plane through
 * the world origin that TargetNormal orients. Panning shifts the body by the distance between two
 * points on that plane, and the end of the gesture can leave it with the averaged velocity. Wheel
 * and pinch meet in Zoom, which multiplies camDistanceReference by zoomMultiplier, so
 * RecalibrateZoom must run before a new series of zoom steps. A press or a zoom stops the body.
 * CameraControllerEvents report progress and also switch the interaction on and off.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;
using Vyx2.Quests;
using Vyx2.UI;

namespace Vyx2.Rooms;

/// <summary>Lets the player drag and fling the world in front of a perspective camera, and zoom by pinch or mouse wheel.</summary>
public sealed class VYX2GestureZoomPanCamera : Component
{
    private const float SlowestSlide = 20f;
    private const float MouseZoomSpeed = 6f;

    /// <summary>Fixed time used for one notch of the mouse wheel, so that the zoom step does not depend on the frame rate.</summary>
    private const float SecondsPerNotch = 1f / 60f;

    /// <summary>Time over which the speed of a drag is averaged for a fling, in seconds. A single frame may contain no movement.</summary>
    private const float FlingSeconds = 0.03f;

    private CameraBoundsController cameraBoundsController = null!;
    private int lastTouchCount;
    private float camDistanceReference;
    /// <summary>
    /// Product of the zoom factors since the last calibration.
    /// </summary>
    private float zoomMultiplier = 1f;
    private float oldScrollVelocity;
    private float currentDistance;
    private Vector3 panVelocity;
    private bool interactionEnabled;

    public PanType PanType { get; set; }

    public Camera Camera { get; set; } = null!;

    public CameraBoundsConfig CameraBoundsConfig { get; set; } = null!;

    /// <summary>The physics body of the virtual camera that the player moves.</summary>
    public DampedBody VCamRB { get; set; } = null!;

    public PanGesture PanGesture { get; } = new();

    public PinchGesture ScaleGesture { get; } = new();

    public TapGesture TapGesture { get; } = new();

    /// <summary>
    /// Ground gives a horizontal plane, so a pan step has no height. Otherwise the plane faces the
    /// camera, so a step has no depth.
    /// </summary>
    private Vector3 TargetNormal => PanType == PanType.Ground ? Vector3.UnitY : Camera.Transform.Forward;

    public void EnableInteraction(bool enable)
    {
        interactionEnabled = enable;
        foreach (var gesture in (ReadOnlySpan<Gesture>)[TapGesture, PanGesture, ScaleGesture])
        {
            if (enable)
                App.Gestures.Add(gesture);
            else
                App.Gestures.Remove(gesture);
        }
    }

    /// <summary>Makes the camera's current distance the reference for further zooming.</summary>
    public void RecalibrateZoom()
    {
        (lastTouchCount, zoomMultiplier) = (App.Input.Touches.Count, 1f);
        currentDistance = camDistanceReference = GetCamFocusInWorldSpace().Distance;
    }

    protected override void OnCreated()
    {
        cameraBoundsController = this.Get<CameraBoundsController>()!;
        TapGesture.Changed += OnTap;
        PanGesture.Changed += OnPan;
        ScaleGesture.Changed += OnScale;
        this.Listen<CameraControllerEvent>(OnControllerEvent);
        // Passes on PanType as it is now. A later change is not handed over here.
        cameraBoundsController.Initialize(PanType);
    }

    protected override void OnEnabled() => EnableInteraction(true);

    protected override void OnDisabled() => EnableInteraction(false);

    protected override void OnFrame()
    {
        var notches = App.Input.Wheel.Y;
        // Wheel input over the UI is dropped unless the object there or one of its parents has
        // WheelPasses. Frames without wheel input go on, so that oldScrollVelocity returns to
        // zero.
        if (!interactionEnabled || (notches != 0f && App.Events.IsOverUI() && App.Events.ObjectUnder()?.GetInParents<WheelPasses>() is null))
            return;

        if (notches != 0f)
        {
            // The first notch after a frame without any. The camera may have moved since the last
            // zoom, so its distance is measured anew.
            if (oldScrollVelocity == 0f)
            {
                Publish(CameraControllerEventType.BeganPanning);
                RecalibrateZoom();
            }

            // One notch of a mouse gives 1 - 6 / 60 = 0.9, so a distance of 50 becomes 45.
            Zoom(App.Input.MousePosition, 1f - notches * SecondsPerNotch * (App.Input.UsesMouse ? MouseZoomSpeed : 1f));
        }

        oldScrollVelocity = notches;
    }

    private static void Publish(CameraControllerEventType type, Gesture? gesture = null) => EventBus.Instance.Publish(new CameraControllerEvent(type, gesture));

    private void OnControllerEvent(CameraControllerEvent e)
    {
        switch (e.Type)
        {
            case CameraControllerEventType.MouseDown:
                VCamRB.Velocity = Vector3.Zero;
                break;
            case CameraControllerEventType.EnableControlsRequested or CameraControllerEventType.DisableControlsRequested:
                // A request to enable while the component is inactive switches the gestures off,
                // so that they are not registered for a disabled component.
                EnableInteraction(e.Type == CameraControllerEventType.EnableControlsRequested && IsActiveAndEnabled);
                break;
        }
    }

    /// <summary>Publishes the tap, unless a <see cref="VYX2GestureTap"/> on the same object already does. One click must not count twice.</summary>
    private void OnTap(Gesture tap)
    {
        if (this.Get<VYX2GestureTap>() is not { InteractionEnabled: true })
            Publish(CameraControllerEventType.Tapped, tap);
    }

    private void OnPan(Gesture pan)
    {
        if (pan.State == GestureState.Ended)
        {
            // The speed is in world units per second. Slower drags end without a fling.
            if (interactionEnabled && panVelocity.Length() > SlowestSlide)
                VCamRB.Velocity = panVelocity;
            return;
        }

        if (pan.State == GestureState.Began)
        {
            Publish(CameraControllerEventType.BeganPanning, pan);
            // The drag starts from what the player sees, even if the body and the camera have come
            // apart.
            VCamRB.Transform.Position = Camera.Transform.Position;
            panVelocity = Vector3.Zero;
        }

        // During a pinch only Zoom moves the camera. It already keeps the point between the
        // fingers in place.
        if (ScaleGesture.IsExecuting)
            return;

        // The first step counts from where the pan started, so that movement made before the
        // gesture was recognised is not lost.
        var from = pan.State == GestureState.Began ? pan.Start : pan.Focus - pan.Delta;
        var step = GetWorldPositionAtScreenPoint(from, TargetNormal) - GetWorldPositionAtScreenPoint(pan.Focus, TargetNormal);
        VCamRB.Transform.Position += step;
        // Frames of zero length are skipped, as they would divide by zero. A frame of 0.03 s keeps
        // about 37% of the old velocity and takes 63% from the new step.
        if (App.Clock.DeltaTime is > 0f and var seconds)
            panVelocity = Vector3.Lerp(step / seconds, panVelocity, MathF.Exp(-seconds / FlingSeconds));
        Publish(CameraControllerEventType.IsPanning, pan);
    }

    private void OnScale(Gesture pinch)
    {
        if (pinch.State == GestureState.Ended)
        {
            // Makes the touch count differ at the next pinch, which then recalibrates.
            lastTouchCount = 0;
            return;
        }

        if (pinch.State == GestureState.Began)
            Publish(CameraControllerEventType.BeganZooming, pinch);
        if (App.Input.Touches.Count != lastTouchCount)
            RecalibrateZoom();
        // A scale of 1.1 gives the factor 0.9, which brings the camera closer.
        Zoom(pinch.Focus, 2f - ScaleGesture.Scale);
    }

    private void Zoom(Vector2 screenPoint, float factor)
    {
        VCamRB.Velocity = Vector3.Zero;
        // The floor of 0.1 keeps a large scale or many notches at once from making the distance
        // zero or negative.
        zoomMultiplier *= MathF.Max(factor, 0.1f);
        var limit = MathF.Min(cameraBoundsController.MaxDistance, CameraBoundsConfig.MaxDistance);
        // The limit is applied last and wins over the minimum: a minimum of 10 and a limit of 8
        // give 8.
        var distance = MathF.Min(MathF.Max(camDistanceReference * zoomMultiplier, CameraBoundsConfig.MinDistance), limit);
        if (limit <= 0f || MathF.Abs(distance - currentDistance) < 0.001f)
            return;

        var step = App.Input.UsesMouse ? IntroQuestId.intro_quest_2022_explore_1a_Zoom_PC : IntroQuestId.intro_quest_2022_explore_1a_Zoom_Mobile;
        IntroQuest.TryComplete(CancellationToken.None, step).Detach("Zooming did not count for the quest");
        currentDistance = distance;

        // The first move sets the distance along the view axis, the second brings this point back
        // under the pointer. The camera must really have moved in between, because the rays start
        // from it, so MoveTo sets the camera as well as the body.
        var before = GetWorldPositionAtScreenPoint(screenPoint, TargetNormal);
        MoveTo(GetCamFocusInWorldSpace().Point - Camera.Transform.Forward * distance);
        MoveTo(Camera.Transform.Position + before - GetWorldPositionAtScreenPoint(screenPoint, TargetNormal));
        cameraBoundsController.UpdateConfinementArea();
        Publish(CameraControllerEventType.IsZooming);
    }

    private void MoveTo(Vector3 position) => Camera.Transform.Position = VCamRB.Transform.Position = position;

    private Vector3 GetWorldPositionAtScreenPoint(Vector2 screenPoint, Vector3 normal)
    {
        var ray = Camera.ScreenRay(screenPoint);
        return ray.At(ray.DistanceToPlane(Vector3.Zero, normal));
    }

    private (Vector3 Point, float Distance) GetCamFocusInWorldSpace()
    {
        var ray = new Ray(Camera.Transform.Position, Camera.Transform.Forward);
        var distance = ray.DistanceToPlane(Vector3.Zero, TargetNormal);
        return (ray.At(distance), distance);
    }
}

/*
 * Switches between a virtual camera that the player moves and one that follows a target. Events
 * choose the camera: a spawn, tap or indicator leads to the following one, the start of a pan or
 * zoom to the player's. Each switch passes through SwitchToCamera, which starts the next camera at
 * the real camera's position. The following camera looks at followTarget, a marker attached to the
 * followed object, and its offset is recalculated when the distance to that target may have
 * changed.
 */
using System.Numerics;
using Engine.Drawing;
using Vyx2.Hud;

namespace Vyx2.Rooms;

/// <summary>Lets the camera follow an avatar until the player pans or zooms. His next click into the room makes it follow again.</summary>
public sealed class CameraSwitchController : ZephraBehaviour
{
    private VirtualCamera? currentCamera;
    private Transform? ownAvatar;
    /// <summary>
    /// A child of the followed object. Its local position decides where that object appears on the
    /// screen.
    /// </summary>
    private Transform? followTarget;
    private float lastYPosition;

    public Camera Camera { get; set; } = null!;

    public VirtualCamera UserControlledCamera { get; set; } = null!;

    public VirtualCamera FollowAvatarCamera { get; set; } = null!;

    public void SwitchToUserControlledCamera() => SwitchToCamera(UserControlledCamera);

    protected override void OnAwake()
    {
        currentCamera = UserControlledCamera;
        this.Listen<ChatroomAvatarEvent>(OnAvatarEvent);
        this.Listen<CameraControllerEvent>(OnControllerEvent);
        this.Listen<OffScreenIndicatorEvent>(OnIndicatorEvent);
        this.Listen<CameraBehaviourEvent>(OnBehaviourEvent);
        // The bounds controller is optional. When it pulls the cameras closer, the old offset
        // would be too long.
        if (this.TryGet<CameraBoundsController>(out var bounds))
            bounds.DistanceLimited += UpdateFollowOffset;
    }

    protected override void OnUpdate()
    {
        // The followed object may be gone, for example a friend who has left. The camera then returns to the player's own avatar.
        if (!FollowAvatarCamera.Follow.IsAlive() && ownAvatar.IsAlive())
            SetCameraFollow(ownAvatar);

        // The offset is measured to the plane at the target's height, so only a change of height
        // makes it stale here.
        if (FollowAvatarCamera.Follow.OrNull() is not { } target || Maths.Same(target.Position.Y, lastYPosition))
            return;

        lastYPosition = target.Position.Y;
        UpdateFollowOffset();
    }

    private void OnAvatarEvent(ChatroomAvatarEvent e)
    {
        if (e is not { Type: ChatroomAvatarEvent.EventType.Spawned, IsControlledAvatar: true, AvatarSceneObject: { } avatar })
            return;

        ownAvatar = avatar.Transform;
        SetCameraFollow(ownAvatar);
        SwitchToFollowAvatarCamera();
    }

    private void OnControllerEvent(CameraControllerEvent e)
    {
        if (e.Type is CameraControllerEventType.BeganPanning or CameraControllerEventType.BeganZooming)
            SwitchToUserControlledCamera();
        else if (e.Type == CameraControllerEventType.Tapped)
            FollowOwnAvatar();
    }

    private void OnIndicatorEvent(OffScreenIndicatorEvent e)
    {
        if (!e.Target.IsAlive())
            return;

        // A click moves the marker to the new target. Other types follow the target itself,
        // without the marker's offset, and leave the marker where it was.
        if (e.Type == OffScreenIndicatorEventType.Clicked)
            SetCameraFollow(e.Target);
        else if (followTarget.IsAlive())
            FollowAvatarCamera.Follow = e.Target;
        SwitchToFollowAvatarCamera();
    }

    private void OnBehaviourEvent(CameraBehaviourEvent e)
    {
        if (e.Type == CameraBehaviourEvent.EventType.ChangeTargetPositionOnScreen)
        {
            PlaceFollowTargetAtScreenPosition(e.TargetPositionOnScreenX, e.TargetPositionOnScreenY);
            return;
        }

        FollowOwnAvatar();
    }

    private void FollowOwnAvatar()
    {
        if (ownAvatar.IsAlive())
            SetCameraFollow(ownAvatar);
        SwitchToFollowAvatarCamera();
    }

    private void SetCameraFollow(Transform target)
    {
        // The marker is destroyed together with the object it hangs on, so it may have to be
        // created again. A surviving marker keeps its local position, including a shift for a
        // covered screen.
        if (!followTarget.IsAlive() || !followTarget.Parent.IsAlive())
        {
            followTarget = new SceneObject("Camera Target", target).Transform;
            followTarget.LocalPosition = Vector3.UnitY;
        }

        followTarget.SetParent(target, keepWorldPlacement: false);
        FollowAvatarCamera.Follow = followTarget;
    }

    private void SwitchToFollowAvatarCamera()
    {
        try
        {
            // Must precede the switch, so that the following camera starts with the present
            // viewing distance.
            UpdateFollowOffset();
            SwitchToCamera(FollowAvatarCamera);
        }
        catch (Exception e)
        {
            Report.Exception(
                e, $"[CameraSwitchController] - {!this.IsAlive()} - {!Camera.IsAlive()} - {!FollowAvatarCamera.Follow.IsAlive()} - {!Camera.IsAlive()}");
        }
    }

    /// <summary>
    /// Steps back from the target along the view. A camera 10 units above the target's plane,
    /// looking down at 30 degrees, gets an offset of length 20.
    /// </summary>
    private void UpdateFollowOffset() => FollowAvatarCamera.FollowOffset = -Camera.Transform.Forward * CalculateCurrentDistanceToTargetGroundPlane();

    private float CalculateCurrentDistanceToTargetGroundPlane() => FollowAvatarCamera.Follow.OrNull() is { } target
        ? new Ray(Camera.Transform.Position, Camera.Transform.Forward).DistanceToPlane(target.Position, Vector3.UnitY)
        : 0f;

    private void SwitchToCamera(VirtualCamera next)
    {
        if (next == currentCamera)
            return;

        currentCamera?.Enabled = false;
        // Copied before enabling, so the new camera begins from the current picture.
        next.Transform.Position = Camera.Transform.Position;
        currentCamera = next;
        next.Enabled = true;
    }

    private void PlaceFollowTargetAtScreenPosition(float x, float y)
    {
        if (!followTarget.IsAlive() || !FollowAvatarCamera.Follow.IsAlive())
            return;

        var distance = CalculateCurrentDistanceToTargetGroundPlane();
        var halfWidth = distance * MathF.Tan(FollowAvatarCamera.FieldOfView * Camera.Aspect / 2f * Maths.DegreesToRadians);
        var halfHeight = distance * MathF.Tan(FollowAvatarCamera.FieldOfView / 2f * Maths.DegreesToRadians);
        // Moving the marker one way shifts the avatar the other way on screen. Fractions of 0.5
        // give the default (0, 1, 0). With halfHeight 3, y 0.75 and Up.Y 0.75, the height becomes
        // 1 - 1.5 / 0.75 = -1, so the avatar appears higher. The division makes up for the tilt,
        // which foreshortens vertical distances.
        followTarget.LocalPosition = new Vector3(halfWidth - 2f * halfWidth * x, 1f + (halfHeight - 2f * halfHeight * y) / Camera.Transform.Up.Y, 0f);
    }
}

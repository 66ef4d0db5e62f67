/*
 * Moves the camera after a target through three states. StartFollowing sets target, speed and
 * curve and picks Follow or CheckIfShouldFollow; OnUpdate turns the latter into Follow once the
 * target nears the edge, then moves the camera in each frame and applies the bounds.
 * StopFollowingTarget returns to None but keeps the target. Initialize must run before
 * SetMainTarget, because it settles the camera, and the bounds arrive when the room viewer reports
 * a loaded room.
 */
using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Keeps an orthographic camera still until its target comes near the edge of the screen, and follows the target from then on.</summary>
public class ChatroomCameraMan : CameraManBase
{
    private const float CameraDistance = 100f;

    private static readonly Vector3 AboveFeet = new(0f, 0.7f, 0f);
    private static readonly Vector3 Head = new(0f, 1.3f, 0f);

    private RoomViewer roomViewer = null!;
    private Transform? currentTarget;
    private Transform? mainTarget;
    private int controlledAvatarId;
    private double tweenStartTime;
    private float tweenSpeed;
    private Curve tweenCurve = Curve.Linear(0f, 0f, 1f, 1f);

    public enum FollowState
    {
        None = 0,
        CheckIfShouldFollow = 1,
        Follow = 2,
    }

    public FollowState State { get; private set; }

    private static ChatroomCameraControlConfig Config => ConfigProvider.Instance.CameraControl;

    public virtual void Init(Rect rectangle) => SetBounds(rectangle);

    public void SetControlledAvatarId(int id) => controlledAvatarId = id;

    public void SetMainTarget(Transform target)
    {
        currentTarget = mainTarget = target;
        MainCamera.Transform.Position = CameraPositionFor(target.Position);
    }

    public void StartFollowingMainTarget()
    {
        if (mainTarget.IsAlive())
            StartFollowingAlternativeTargetSlowly(mainTarget);
    }

    public void StartFollowingAlternativeTargetSlowly(Transform? target)
    {
        // With the defaults, size 5 gives speed 0.08, and size 3 gives closeness 0.4 and (0.4 *
        // 2.5 + 1) * 0.08 = 0.16. The tween lasts 1 / speed, which is 12.5 or 6.25 seconds.
        var closeness = (Config.MaximumZoom - MainCamera.OrthographicSize) / Config.MaximumZoom;
        StartFollowing(target, (closeness * Config.CameraZoomSpeedScalar + 1f) * Config.CameraFollowingSpeed, Config.TweenToTarget);
    }

    public void StartFollowingAlternativeTargetFastly(Transform? target) =>
        StartFollowing(target, ConfigProvider.Instance.AvatarOffscreen.TweenSpeed, ConfigProvider.Instance.AvatarOffscreen.Tween);

    public void StopFollowingTarget() => State = FollowState.None;

    protected override void OnAwake()
    {
        roomViewer = this.Get<RoomViewer>()!;
        roomViewer.OnRoomLoaded += OnRoomLoaded;
    }

    protected override void OnUpdate()
    {
        if (!currentTarget.IsAlive())
            return;

        // The tween starts anew here, because the time since StartFollowing may already have used
        // it up.
        if (State == FollowState.CheckIfShouldFollow && PointIsOutOfBounds(currentTarget.Position))
            (State, tweenStartTime) = (FollowState.Follow, App.Clock.Time);
        if (State != FollowState.Follow)
            return;

        var time = (float)(App.Clock.Time - tweenStartTime) * tweenSpeed;
        var view = MainCamera.Transform;
        // Each step starts from the camera's present position, so the steps build on each other.
        // Once the tween is over the fraction is 1, and the camera stays locked to the target
        // within the bounds.
        view.Position = Vector3.Lerp(view.Position, CameraPositionFor(currentTarget.Position), time > 1f ? 1f : Maths.Clamp01(tweenCurve.Evaluate(time)));
        ApplyBounds();
    }

    protected override void OnDestroyed()
    {
        roomViewer.OnRoomLoaded -= OnRoomLoaded;
        base.OnDestroyed();
    }

    private void OnRoomLoaded() => Init(roomViewer.ScrollRect);

    private void StartFollowing(Transform? target, float speed, Curve curve)
    {
        currentTarget = target;
        tweenSpeed = speed;
        tweenCurve = curve;
        tweenStartTime = App.Clock.Time;
        // The destination of the controlled avatar decides, even if the target is another one. If
        // he is walking towards the edge, following starts before he gets there.
        State = roomViewer.GetNavMeshAgent(controlledAvatarId) is { } agent && PointIsOutOfBounds(agent.Destination) ? FollowState.Follow : FollowState.CheckIfShouldFollow;
    }

    /// <summary>
    /// Backing away along the view direction keeps the point in the middle of the view and, with an
    /// orthographic camera, does not change its size.
    /// </summary>
    private Vector3 CameraPositionFor(Vector3 point) => point - MainCamera.Transform.Forward * CameraDistance + AboveFeet;

    /// <summary>
    /// Whether a target is too near the edge of the screen. Despite their names, the "top" setting is the lower margin and the "bottom" setting is
    /// the upper one.
    /// </summary>
    private bool PointIsOutOfBounds(Vector3 point)
    {
        // Margins of 0.15 leave the range between 0.15 and 0.85 of the view. The feet are tested
        // at the lower edge and the head at the others, so the whole figure counts.
        var (head, feet) = (MainCamera.WorldToViewport(point + Head), MainCamera.WorldToViewport(point));
        return head.X <= Config.HorizontalMovementBoundary || head.X >= 1f - Config.HorizontalMovementBoundary
            || feet.Y <= Config.TopMovementBoundary || head.Y >= 1f - Config.BottomMovementBoundary;
    }
}

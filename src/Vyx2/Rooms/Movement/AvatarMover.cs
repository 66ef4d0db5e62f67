using System.Numerics;
using Engine.Drawing;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Moves the avatars of a room. Walking is a state of the avatar, so any other state ends the walk.</summary>
public sealed class AvatarMover : ZephraBehaviour
{
    public const float Proximity = 0.001f;

    /// <summary>
    /// How much slower avatars walk across the screen. The camera looks down at an angle, so movement away from it seems slower than it is.
    /// </summary>
    public const float HorizontalMovementPenalty = 0.72f;

    private readonly Dictionary<int, AvatarMovementdata> pendingMovementData = [];
    private readonly Dictionary<int, AvatarMovementdata> movementData = [];
    private RoomViewer roomViewer = null!;
    private AvatarAnimator avatarAnimator = null!;
    private Camera? mainCamera;

    /// <summary>The fraction of its speed with which an avatar moves in a direction.</summary>
    public static float PaceFactor(Vector3 direction, Vector3 cameraForward)
    {
        var ahead = Maths.Normalise(cameraForward with { Y = 0f });
        var way = Maths.Normalise(direction);
        var degrees = ahead == Vector3.Zero || way == Vector3.Zero ? 0f : MathF.Acos(Math.Clamp(Vector3.Dot(way, ahead), -1f, 1f)) * Maths.RadiansToDegrees;
        return 1f - HorizontalMovementPenalty * (1f - MathF.Abs(degrees / 90f - 1f));
    }

    public void WalkTo(int avatarId, Vector3 destination, Action? destinationReachedCallback = null)
    {
        if (avatarAnimator.GetAvatar(avatarId)?.StateMachine is not { } states)
            return;

        pendingMovementData[avatarId] = new AvatarMovementdata(avatarId, roomViewer.GetAvatar(avatarId), destination, destinationReachedCallback);
        states.SetNewState(new StateWalking(WalkingStateStarted, null), _ => WalkingStateFinished(avatarId));
    }

    /// <summary>Whether the avatar will walk as soon as its present state has ended.</summary>
    public bool IsAboutToWalk(int avatarId) => avatarAnimator.GetAvatar(avatarId)?.StateMachine.GetCurrentState()?.NextState is StateWalking;

    public void SendAvatarTo(int avatarId, Vector3 destination)
    {
        roomViewer.GetNavMeshAgent(avatarId)?.IsStopped = false;
        roomViewer.SendAvatarTo(avatarId, destination);
    }

    public float GetAvatarSpeed(RoomAvatar? avatar) =>
        avatar is { HasNavmeshAgent: true } && avatarAnimator.GetAvatar(avatar.Id) is { } controller ? avatar.NavMeshAgent.Speed * controller.GetCurrentSpeedScaler() : 0f;

    protected override void OnAwake()
    {
        (roomViewer, avatarAnimator) = (this.Get<RoomViewer>()!, this.Get<AvatarAnimator>()!);
        roomViewer.OnRoomLoaded += Initialize;
        roomViewer.AvatarDestroyed += Forget;
    }

    protected override void OnUpdate()
    {
        foreach (var walk in movementData.Values)
        {
            if (walk.Avatar.OrNull() is { HasNavmeshAgent: true } avatar)
                Steer(avatar);
            else
                Forget(walk.AvatarId);
        }
    }

    protected override void OnDestroyed()
    {
        roomViewer.OnRoomLoaded -= Initialize;
        roomViewer.AvatarDestroyed -= Forget;
    }

    private void Initialize() => mainCamera = App.Stage.MainCamera;

    private void Forget(int avatarId)
    {
        movementData.Remove(avatarId);
        pendingMovementData.Remove(avatarId);
    }

    private void Steer(RoomAvatar avatar)
    {
        var agent = avatar.NavMeshAgent;
        var desired = agent.DesiredVelocity;
        var view = mainCamera.OrNull()?.Transform;
        if (desired != Vector3.Zero && view is not null)
            avatar.Direction = Vector3.Dot(desired, view.Right) > 0f ? AvatarDirection.Right : AvatarDirection.Left;
        agent.Velocity = Maths.Normalise(desired) * GetAvatarSpeed(avatar) * PaceFactor(desired, view?.Forward ?? Vector3.Zero);
        var controller = avatarAnimator.GetAvatar(avatar.Id);
        if (desired != Vector3.Zero && view is not null)
            controller?.SetAnimationSpeed(SkeletalAvatarConstants.AnimationWalk, LegSpeed(agent.Velocity, view));
        if (Vector3.Distance(agent.Transform.Position, agent.Destination) < Proximity)
            controller?.StateMachine.EndCurrentState();
    }

    /// <summary>
    /// Speed of the walking animation. It follows the speed that is visible on the screen, because otherwise the feet seem to slide.
    /// </summary>
    private static float LegSpeed(Vector3 velocity, Transform view)
    {
        var config = AvatarMovementConfig.Instance;
        var seen = new Vector2(Vector3.Dot(velocity, view.Right), Vector3.Dot(velocity, view.Up)).Length();
        return config.WalkAnimationSpeedScalar * seen / (config.MovementSpeed * (1f - HorizontalMovementPenalty));
    }

    private void WalkingStateStarted(int avatarId)
    {
        if (!pendingMovementData.Remove(avatarId, out var walk))
            return;

        movementData[avatarId] = walk;
        SendAvatarTo(avatarId, walk.Destination);
    }

    private void WalkingStateFinished(int avatarId)
    {
        if (!movementData.Remove(avatarId, out var walk))
            return;

        roomViewer.AvatarStopped?.Invoke(avatarId);
        walk.Avatar.OrNull()?.NavMeshAgent.IsStopped = true;
        walk.DestinationReached?.Invoke();
    }
}

using System.Numerics;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Physics;
using Engine.Skeletons;

namespace Vyx2.Rooms;

/// <summary>A player's avatar in a room. A separate navigation agent finds the way, and the avatar follows it.</summary>
public sealed class RoomAvatar : RoomObject
{
    private const string PlayerTag = "Player";
    private const float AboveHead = 0.1f;
    private const float TowardsCamera = 0.2f;
    private const float InstantAcceleration = 2147483648f;
    private const float StoppingDistance = 0.01f;

    private SkeletonAnimator? skeleton;
    private Camera? mainCamera;

    public Collider? HeadCollider { get; set; }

    [NotAuthored]
    public AvatarDirection Direction
    {
        get;
        set
        {
            field = value;
            if (value != AvatarDirection.Undefined)
                skeleton.OrNull()?.Skeleton.ScaleX = value == AvatarDirection.Right ? 1f : -1f;
        }
    }

    [NotAuthored]
    public bool IsWalking { get; set; }

    /// <summary>Whether the avatar stays where it was placed instead of following its navigation agent.</summary>
    [NotAuthored]
    public bool ForcedPosition { get; set; }

    /// <summary>Names that decide which option of a prop the avatar uses. The first one for which the prop has an option counts.</summary>
    [NotAuthored]
    public string[]? Modifiers { get; set; }

    /// <summary>The avatar's current activity, such as swimming. Set by actions; null for none.</summary>
    [NotAuthored]
    public string? CurrentActivity { get; set; }

    /// <summary>Null until <see cref="SetUp"/> is called.</summary>
    public NavigationAgent NavMeshAgent { get; private set; } = null!;

    public bool HasNavmeshAgent { get; private set; }

    public Vector3 Position => Transform.Position;

    /// <summary>A point slightly above the avatar's head, in world space.</summary>
    public Vector3 HeadPosition => (HeadCollider?.Transform ?? Transform).Position + new Vector3(0f, AboveHead, 0f);

    public override int MaxUsers => int.MaxValue;

    /// <summary>The avatar to which a body collider belongs, or null for any other collider.</summary>
    public static RoomAvatar? Of(Collider collider) => collider.SceneObject.Tag == PlayerTag ? collider.GetInParents<RoomAvatar>() : null;

    /// <summary>Whether a collider belongs to the player's own avatar.</summary>
    public static bool IsOwn(Collider collider) => Of(collider) is { } avatar && avatar.Id == CurrentMultiplayerChatRoom.Value?.GetMyAvatarId();

    public void SetUp(int id, Vector3 position, Transform parent, AvatarDirection direction)
    {
        Id = id;
        SceneObject.Name = $"Avatar #{id}";
        Transform.Position = mainCamera.IsAlive() ? position - TowardsCamera * mainCamera.Transform.Forward : position;
        skeleton = this.GetInChildren<SkeletonAnimator>(includeInactive: true);

        NavMeshAgent = new SceneObject($"Avatar agent for {id}").AddComponent<NavigationAgent>();
        NavMeshAgent.Acceleration = InstantAcceleration;
        NavMeshAgent.Speed = AvatarMovementConfig.Instance.MovementSpeed;
        NavMeshAgent.StoppingDistance = StoppingDistance;
        NavMeshAgent.Warp(position);
        HasNavmeshAgent = true;

        Direction = direction;
        NavMeshAgent.Transform.SetParent(parent, keepWorldPlacement: false);
        Transform.SetParent(parent, keepWorldPlacement: false);
    }

    public void FaceTowardsPoint(Vector3 point)
    {
        if ((mainCamera.OrNull() ?? App.Stage.MainCamera) is { } camera)
            Direction = camera.WorldToScreen(point).X > camera.WorldToScreen(Position).X ? AvatarDirection.Right : AvatarDirection.Left;
    }

    public void SynchronizePositionWithAgent()
    {
        if (HasNavmeshAgent && !Maths.Same(Position, NavMeshAgent.Transform.Position))
            Transform.Position = NavMeshAgent.Transform.Position;
    }

    public override Task OnModelUpdated() => Task.CompletedTask;

    public override Bounds GetBounds() => default;

    public override void Destroy()
    {
        NavMeshAgent.OrNull()?.SceneObject.Destroy();
        HasNavmeshAgent = false;
        base.Destroy();
    }

    protected override void OnStart()
    {
        base.OnStart();
        mainCamera = App.Stage.MainCamera;
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Navigation;

namespace Vyx2.Rooms;

public partial class IsometricViewer
{
    private const float FarOffSquaredDistance = 2f;
    private const float SampleDistance = 1.5f;

    private readonly Dictionary<int, RoomAvatar> avatars = [];

    public event Action<int>? AvatarAdded;

    public event Action<int>? AvatarDestroyed;

    /// <summary>Raised with an avatar's id and the place where its walk will end, which may differ from the requested one.</summary>
    public event Action<int, Vector3>? AvatarDestinationSet;

    /// <summary>Invoked with an avatar's id by the class that moves avatars, when a walk has ended.</summary>
    public Action<int>? AvatarStopped { get; set; }

    public int AvatarCount => avatars.Count;

    public IEnumerable<RoomAvatar> Avatars => avatars.Values;

    /// <summary>Turns a flat figure towards the camera. It is also stretched, because it would look too short from the camera's angle.</summary>
    public static void StandUpright(Transform figure)
    {
        var config = RoomConfig.Instance;
        figure.LocalEuler = new Vector3(0f, -config.YAxisRotation, 0f);
        figure.LocalScale = new Vector3(1f, 1f / MathF.Cos(config.XAxisRotation * Maths.DegreesToRadians), 1f);
    }

    /// <summary>Adds an avatar. An existing one with the same id is removed.</summary>
    public RoomAvatar AddAvatar(SceneObject avatarSceneObject, int avatarId, Vector3 position, AvatarDirection avatarDirection)
    {
        DestroyAvatar(avatarId);

        StandUpright(avatarSceneObject.Transform);

        var avatar = avatarSceneObject.Get<RoomAvatar>() ?? throw new ArgumentException($"{avatarSceneObject.Name} is no avatar of a room.");
        avatar.SetUp(avatarId, position, Transform, avatarDirection);
        avatars[avatarId] = avatar;
        AvatarAdded?.Invoke(avatarId);
        return avatar;
    }

    public void DestroyAvatar(int avatarId)
    {
        if (!avatars.Remove(avatarId, out var avatar))
            return;

        avatar.OrNull()?.Destroy();
        AvatarDestroyed?.Invoke(avatarId);
    }

    public RoomAvatar? GetAvatar(int avatarId) => avatars.GetValueOrDefault(avatarId).OrNull();

    public bool TryGetAvatar(int avatarId, [NotNullWhen(true)] out RoomAvatar? avatar) => (avatar = GetAvatar(avatarId)) is not null;

    public void SendAvatarTo(int avatarId, Vector3 globalPosition)
    {
        if (GetAvatar(avatarId) is not { NavMeshAgent: var agent } avatar)
            return;

        avatar.ForcedPosition = false;
        agent.SetDestination(globalPosition);
        if (Vector3.DistanceSquared(agent.Destination, globalPosition) > FarOffSquaredDistance
            && App.Navigation.TrySample(globalPosition, SampleDistance, out var nearest))
        {
            agent.SetDestination(nearest);
        }

        AvatarDestinationSet?.Invoke(avatarId, agent.Destination);
    }

    /// <summary>Puts an avatar at a position and keeps it there until it walks again.</summary>
    public void ForceAvatarPosition(int avatarId, Vector3 position)
    {
        if (GetAvatar(avatarId) is { } avatar)
        {
            avatar.ForcedPosition = true;
            avatar.Transform.LocalPosition = position;
        }
    }

    public void SetAvatarPosition(int avatarId, Vector3 position) => GetNavMeshAgent(avatarId)?.Warp(position);

    public void SetAvatarDirection(int avatarId, AvatarDirection direction) => GetAvatar(avatarId)?.Direction = direction;

    public AvatarDirection GetAvatarDirection(int avatarId) => GetAvatar(avatarId)?.Direction ?? AvatarDirection.Undefined;

    public void SetAvatarModifiers(int avatarId, string[]? modifiers) => GetAvatar(avatarId)?.Modifiers = modifiers;

    public Transform? GetAvatarTransform(int avatarId) => GetAvatar(avatarId)?.Transform;

    public NavigationAgent? GetNavMeshAgent(int avatarId) => GetAvatar(avatarId)?.NavMeshAgent;

    public Vector3 GetAvatarPosition(int avatarId) => GetAvatar(avatarId)?.Position ?? Vector3.Zero;

    public Vector3 GetAvatarPositionLocal(int avatarId) => GetAvatarTransform(avatarId)?.LocalPosition ?? Vector3.Zero;

    public Vector3 GetAvatarNavMeshPosition(int avatarId) => GetNavMeshAgent(avatarId)?.Transform.Position ?? Vector3.Zero;

    public Vector3 GetAvatarHeadPosition(int avatarId) => GetAvatar(avatarId)?.HeadPosition ?? Vector3.Zero;
}

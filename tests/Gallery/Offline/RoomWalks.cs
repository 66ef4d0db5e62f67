using System.Numerics;
using Engine;
using Engine.Navigation;
using Vyx2.Rooms;

namespace Gallery.Offline;

/// <summary>Where the props of a room that stands in the scene send avatars, and whether they can get there from the spawn.</summary>
internal sealed class RoomWalks(SceneObject room)
{
    /// <summary>A walk that ends farther from its goal never counts as finished.</summary>
    private const float NearEnough = 0.7f;

    public NavigationSurface Surface { get; } = room.Get<NavigationSurface>()!;

    public Vector3 Spawn { get; } = room.GetInChildren<SpawnPoint>(includeInactive: true)!.Transform.Position;

    public IEnumerable<RoomAction> Actions => Props.SelectMany(prop => prop.DeserializeInteractionOptions().AllActions());

    /// <summary>Each with the animation that the avatar plays there.</summary>
    public IEnumerable<(PropInfo Prop, Vector3 Point, string? Animation)> Goals =>
        from prop in Props
        from option in prop.DeserializeInteractionOptions()
        from walk in option.Actions!.OfType<WalkToCoordinatesAction>()
        select (prop, prop.Transform.LocalToWorldPoint(walk.Pos), option.Actions!.OfType<PlayAvatarAnimationAction>().FirstOrDefault()?.Name);

    public IEnumerable<string> Problems =>
        Goals.Where(goal => !CanReach(goal.Point))
            .Select(goal => FormattableString.Invariant($"{room.Name}: nobody gets to {goal.Point.X:0.##}, {goal.Point.Z:0.##}, where prop {goal.Prop.RoomId} ({goal.Prop.Name}) sends him."))
            .Concat(CanReach(Spawn, within: 0.2f) ? [] : [$"{room.Name}: something stands on the spawn."]);

    private List<PropInfo> Props => room.GetAllInChildren<PropInfo>(includeInactive: true);

    public bool CanReach(Vector3 point, float within = NearEnough) =>
        Surface.FindPath(Spawn, point) is { } path && Vector3.Distance(path.Corners[^1], point with { Y = 0f }) <= within;
}

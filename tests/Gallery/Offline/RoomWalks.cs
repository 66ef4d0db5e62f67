/*
 * Checks a room for places that avatars cannot reach and for things that stand in one another.
 * Goals turns the walk actions of the active props into points in the world, CanReach tests each
 * against a path from the spawn, and Problems joins these results with those of Overlaps into
 * readable lines. The room must have a NavigationSurface and a SpawnPoint, which are read once on
 * construction, while props and obstacles are read anew with each use.
 */
using System.Numerics;
using Engine;
using Engine.Navigation;
using Vyx2.Rewards;
using Vyx2.Rooms;

namespace Gallery.Offline;

/// <summary>Where the props that a room shows send avatars, and whether they can get there from the spawn.</summary>
internal sealed class RoomWalks(SceneObject room)
{
    /// <summary>A walk that ends farther from its goal never counts as finished.</summary>
    private const float NearEnough = 0.7f;

    public NavigationSurface Surface { get; } = room.Get<NavigationSurface>()!;

    public Vector3 Spawn { get; } = room.GetInChildren<SpawnPoint>(includeInactive: true)!.Transform.Position;

    /// <summary>Of all props, also those of other days.</summary>
    public IEnumerable<RoomAction> Actions => room.GetAllInChildren<PropInfo>(includeInactive: true).SelectMany(prop => prop.DeserializeInteractionOptions().AllActions());

    /// <summary>Each with the animation that the avatar plays there.</summary>
    public IEnumerable<(PropInfo Prop, Vector3 Point, string? Animation)> Goals =>
        from prop in room.GetAllInChildren<PropInfo>()
        from option in prop.DeserializeInteractionOptions()
        from walk in option.Actions!.OfType<WalkToCoordinatesAction>()
        select (prop, prop.Transform.LocalToWorldPoint(walk.Pos), option.Actions!.OfType<PlayAvatarAnimationAction>().FirstOrDefault()?.Name);

    /// <summary>
    /// The spawn test and the lists of obstacles are made when the property is read, but the walks
    /// are tested only on enumeration. Read and enumerate it while the room stays in one state. The
    /// spawn has the tighter limit of 0.2, because a path from it to itself should hardly move.
    /// </summary>
    public IEnumerable<string> Problems =>
        Goals.Where(goal => !CanReach(goal.Point))
            .Select(goal => FormattableString.Invariant($"{room.Name}: nobody gets to {goal.Point.X:0.##}, {goal.Point.Z:0.##}, where prop {goal.Prop.RoomId} ({goal.Prop.Name}) sends him."))
            .Concat(CanReach(Spawn, within: 0.2f) ? [] : [$"{room.Name}: something stands on the spawn."])
            .Concat(Overlaps);

    private IEnumerable<string> Overlaps
    {
        get
        {
            var standing = room.GetAllInChildren<NavigationObstacle>();
            // Props inside an obstacle are left out, since they would be reported as lying under
            // their own parent.
            var lying = room.GetAllInChildren<PropInfo>().Where(prop => !prop.IgnoreInteractions && prop.GetInParents<NavigationObstacle>() is null).Select(prop => prop.SceneObject)
                .Union(room.GetAllInChildren<PickupObject>().SelectMany(gifts => gifts.PlacementPositions));
            // Skipping up to and including the own index tells each pair once: of A, B and C come
            // A-B, A-C and B-C, and nothing is compared with itself.
            return standing.Index().SelectMany(one => standing.Skip(one.Index + 1).Where(other => Overlap(one.Item.Footprint, other.Footprint)).Select(other => (one.Item.Name, other.Name)))
                .Concat(standing.SelectMany(one => lying.Where(other => IsUnder(one, other.Transform.Position)).Select(other => (one.Name, other.Name))))
                .Select(pair => $"{room.Name}: {pair.Item1} and {pair.Item2} are in one place.");

            // A hair of each other's ground does no harm.
            static bool Overlap(Rect one, Rect other) => one.Intersect(other) is { Width: > 0.01f, Height: > 0.01f };

            // Footprints lie on the ground, so the Y of the rectangle is the Z of the world and
            // height is ignored.
            static bool IsUnder(NavigationObstacle one, Vector3 place) => one.Footprint.Contains(new Vector2(place.X, place.Z));
        }
    }

    /// <summary>
    /// A path may end short of its goal, so its last corner decides. The goal is put on the ground
    /// first: for a corner at (3, 0, 4) and a point at (3, 1.2, 4.5) the distance is 0.5, which
    /// passes 0.7 but not 0.2.
    /// </summary>
    public bool CanReach(Vector3 point, float within = NearEnough) =>
        Surface.FindPath(Spawn, point) is { } path && Vector3.Distance(path.Corners[^1], point with { Y = 0f }) <= within;
}

using System.Numerics;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>The ground on which agents can walk: either rectangles on the world's x and z axes, or the tops of colliders.</summary>
public sealed class NavigationSurface : Component
{
    /// <summary>The distance that walkers keep from edges and obstacles.</summary>
    private const float Clearance = 0.25f;

    private const float WalkerHeight = 2f;

    private WalkGrid? grid;
    private PathFinder? finder;
    private Bounds? colliderBounds;

    /// <summary>The rectangle that contains all ground of the surface.</summary>
    public Rect Area { get; set; }

    /// <summary>The walkable rectangles, at height 0. Rectangles that touch form one area.</summary>
    public Rect[] Open { get; set; } = [];

    /// <summary>Blocked areas, in addition to those of the <see cref="NavigationObstacle"/>s below this object.</summary>
    [NotAuthored]
    public IReadOnlyList<Rect> Obstacles
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    } = [];

    /// <summary>All areas that are blocked now.</summary>
    public IReadOnlyList<Rect> Solid => [.. this.GetAllInChildren<NavigationObstacle>().Select(obstacle => obstacle.Footprint), .. Obstacles];

    public Bounds Bounds => colliderBounds ?? new Bounds(new Vector3(Area.Center.X, 0f, Area.Center.Y), new Vector3(Area.Width, 0f, Area.Height));

    private WalkGrid Grid => grid ??= new WalkGrid(Area, LevelGround());

    /// <summary>
    /// Uses the tops of all colliders on the given layers as ground. If several lie above each
    /// other, the lowest with room to stand counts.
    /// </summary>
    public void BuildFromColliders(int mask)
    {
        var boxes = App.Physics.Colliders
            .Where(collider => !collider.IsTrigger && PhysicsWorld.IsIn(mask, collider))
            .Select(collider => collider.Bounds).OrderBy(box => box.Max.Y).ToList();
        var all = boxes.Count > 0 ? boxes.Aggregate((sum, box) => sum.Encapsulate(box)) : default;
        colliderBounds = all;
        Area = Footprint(all);
        grid = new WalkGrid(Area, point => GroundOn(boxes, point));
        finder = null;
    }

    /// <summary>Finds the nearest place to stand within the given distance.</summary>
    public bool TrySample(Vector3 point, float distance, out Vector3 nearest)
    {
        var found = Grid.Nearest(WithinReach(point));
        nearest = found ?? point;
        return IsFinite(point) && found is not null && Vector3.Distance(nearest, point) <= distance;
    }

    /// <summary>Finds a path between the places nearest to two points; null if there is no ground at all.</summary>
    public NavigationPath? FindPath(Vector3 from, Vector3 to)
    {
        if (!TrySample(from, float.PositiveInfinity, out var start) || !TrySample(to, float.PositiveInfinity, out var goal))
            return null;

        var island = Grid.IslandOf(Grid.CellAt(start));
        var isComplete = Grid.IslandOf(Grid.CellAt(goal)) == island;
        finder ??= new PathFinder(Grid);
        return new NavigationPath(finder.Corners(start, isComplete ? goal : Grid.Nearest(WithinReach(to), island)!.Value), isComplete);
    }

    /// <summary>Discards the computed ground; the next query computes it again.</summary>
    internal void Forget() => (grid, finder) = (null, null);

    protected override void OnEnabled() => App.Navigation.Surfaces.Add(this);

    protected override void OnDisabled() => App.Navigation.Surfaces.Remove(this);

    private static bool IsFinite(Vector3 point) => float.IsFinite(point.X) && float.IsFinite(point.Y) && float.IsFinite(point.Z);

    /// <summary>Moves a very distant point closer. Otherwise rounding would make all cells seem equally far from it.</summary>
    private Vector3 WithinReach(Vector3 point) => Vector3.Clamp(point, Bounds.Min - new Vector3(100f), Bounds.Max + new Vector3(100f));

    private static Rect Footprint(Bounds box) => Rect.FromEdges(box.Min.X, box.Min.Z, box.Max.X, box.Max.Z);

    private static bool IsNear(Rect footprint, Vector2 point) =>
        Vector2.Distance(Vector2.Clamp(point, footprint.Min, footprint.Max), point) < Clearance;

    private static bool IsCovered(IReadOnlyList<Rect> ground, Vector2 point)
    {
        for (var i = 0; i < 9; i++)
        {
            var probe = point + new Vector2(i % 3 - 1, i / 3 - 1) * Clearance;
            var covered = false;
            for (var j = 0; j < ground.Count && !covered; j++)
                covered = ground[j].Contains(probe);
            if (!covered)
                return false;
        }

        return true;
    }

    private static float? GroundOn(List<Bounds> boxesByTop, Vector2 point)
    {
        var near = boxesByTop.FindAll(box => IsNear(Footprint(box with { Size = box.Size + new Vector3(Clearance) }), point));
        foreach (var top in near.Where(box => Footprint(box).Contains(point)).Select(box => box.Max.Y))
        {
            var level = near.Where(box => MathF.Abs(box.Max.Y - top) <= WalkGrid.HighestStep).ToList();
            var isBlocked = near.Exists(box => box.Max.Y > top + WalkGrid.HighestStep && box.Min.Y < top + WalkerHeight && IsNear(Footprint(box), point));
            if (!isBlocked && IsCovered(level.ConvertAll(Footprint), point))
                return level.Last(box => Footprint(box).Contains(point)).Max.Y;
        }

        return null;
    }

    private Func<Vector2, float?> LevelGround()
    {
        var solid = Solid;
        return point => IsCovered(Open, point) && !solid.Any(footprint => IsNear(footprint, point)) ? 0f : null;
    }
}

using System.Numerics;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>Where one can walk: level ground given as rectangles of the world's x and z, or the tops of colliders.</summary>
public sealed class NavigationSurface : Component
{
    /// <summary>How far a walker keeps from rims and obstacles.</summary>
    private const float Clearance = 0.25f;

    private const float WalkerHeight = 2f;

    private WalkGrid? grid;
    private PathFinder? finder;
    private Bounds? colliderBounds;

    /// <summary>All that the surface covers.</summary>
    public Rect Area { get; set; }

    /// <summary>The ground, at y = 0. Rectangles that touch are one piece.</summary>
    public Rect[] Open { get; set; } = [];

    /// <summary>Footprints beside those of each <see cref="NavigationObstacle"/> below.</summary>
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

    /// <summary>All footprints on which nobody can walk now.</summary>
    public IReadOnlyList<Rect> Solid => [.. this.GetAllInChildren<NavigationObstacle>().Select(obstacle => obstacle.Footprint), .. Obstacles];

    public Bounds Bounds => colliderBounds ?? new Bounds(new Vector3(Area.Center.X, 0f, Area.Center.Y), new Vector3(Area.Width, 0f, Area.Height));

    private WalkGrid Grid => grid ??= new WalkGrid(Area, LevelGround());

    /// <summary>Takes as ground the lowest tops of the colliders on these layers that leave room to stand.</summary>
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

    /// <summary>Finds the nearest place to stand, no farther away than the given distance.</summary>
    public bool TrySample(Vector3 point, float distance, out Vector3 nearest)
    {
        var found = Grid.Nearest(WithinReach(point));
        nearest = found ?? point;
        return IsFinite(point) && found is not null && Vector3.Distance(nearest, point) <= distance;
    }

    /// <summary>The way between the places nearest to two points; none without any ground.</summary>
    public NavigationPath? FindPath(Vector3 from, Vector3 to)
    {
        if (!TrySample(from, float.PositiveInfinity, out var start) || !TrySample(to, float.PositiveInfinity, out var goal))
            return null;

        var island = Grid.IslandOf(Grid.CellAt(start));
        var isComplete = Grid.IslandOf(Grid.CellAt(goal)) == island;
        finder ??= new PathFinder(Grid);
        return new NavigationPath(finder.Corners(start, isComplete ? goal : Grid.Nearest(WithinReach(to), island)!.Value), isComplete);
    }

    /// <summary>The ground is looked at anew with the next question.</summary>
    internal void Forget() => (grid, finder) = (null, null);

    protected override void OnEnabled() => App.Navigation.Surfaces.Add(this);

    protected override void OnDisabled() => App.Navigation.Surfaces.Remove(this);

    private static bool IsFinite(Vector3 point) => float.IsFinite(point.X) && float.IsFinite(point.Y) && float.IsFinite(point.Z);

    /// <summary>From very far away all cells would seem equally near.</summary>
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

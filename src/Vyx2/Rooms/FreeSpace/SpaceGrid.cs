using System.Numerics;
using Engine.Navigation;
using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Divides a room into a grid and finds, for each cell, the free spaces above floors and furniture where objects can stand.</summary>
public sealed class SpaceGrid
{
    private const string NoFloorTag = "no-stuff-on-top";
    private const float HeightDifferenceTolerance = 0.01f;
    private const float LowestGap = 0.1f;
    private const float OpenSky = 1000000f;

    private readonly Scene scene;
    private Bounds bounds;
    private List<Segment1d>[,] spaces = new List<Segment1d>[0, 0];
    private List<TileModel>[,] tiles = new List<TileModel>[0, 0];

    public SpaceGrid(Scene scene, float squareSize)
    {
        this.scene = scene;
        SquareSize = squareSize;
        Reset();
    }

    public float SquareSize { get; }

    public (int X, int Y, int Z) GridSize { get; private set; }

    /// <summary>All tiles, sorted by x, then by z, then from the floor up.</summary>
    public IEnumerable<TileModel> AllTiles => tiles.Cast<List<TileModel>>().SelectMany(cell => cell);

    /// <summary>Measures the scene again. All tiles are unoccupied afterwards.</summary>
    public void Reset()
    {
        bounds = MeasureBounds();
        var (min, max) = (bounds.Min, bounds.Max);
        GridSize = (Cells(min.X, max.X), Cells(min.Y, max.Y), Cells(min.Z, max.Z));
        spaces = new List<Segment1d>[GridSize.X, GridSize.Z];
        tiles = new List<TileModel>[GridSize.X, GridSize.Z];
        var mask = RoomConfig.Instance.StaticMask;
        for (var x = 0; x < GridSize.X; x++)
        {
            for (var z = 0; z < GridSize.Z; z++)
            {
                var center = TileCenter(x, z);
                spaces[x, z] = GapsAt(center, mask);
                tiles[x, z] = spaces[x, z].ConvertAll(gap => new TileModel { Center = center with { Y = gap.Start }, Height = gap.Length });
            }
        }

        ConnectTiles();
    }

    public List<Segment1d>? GetSpaces(int x, int z) => Has(x, z) ? spaces[x, z] : null;

    public List<TileModel>? GetTiles(int x, int z) => Has(x, z) ? tiles[x, z] : null;

    public List<Segment1d>? GetSpaces(Vector3 position)
    {
        var (x, z) = ToGridCoordinates(position);
        return GetSpaces(x, z);
    }

    public List<TileModel>? GetTiles(Vector3 position)
    {
        var (x, z) = ToGridCoordinates(position);
        return GetTiles(x, z);
    }

    public IntVector2 ToGridCoordinates(Vector3 position)
    {
        var cells = (position - bounds.Min) / SquareSize;
        return new IntVector2((int)MathF.Floor(cells.X), (int)MathF.Floor(cells.Z));
    }

    public Vector3 TileCenter(float x, float z) => new(bounds.Min.X + (x + 0.5f) * SquareSize, 0f, bounds.Min.Z + (z + 0.5f) * SquareSize);

    public void SetAllTilesOccupation(bool occupied)
    {
        foreach (var tile in AllTiles)
            tile.Occupied = occupied;
    }

    private static bool IsFloor(RayHit hit) => hit.Normal.Y > 0f && hit.Collider.SceneObject.Tag != NoFloorTag;

    private static TileModel? LevelWith(TileModel tile, List<TileModel> cell) =>
        cell.Find(other => MathF.Abs(other.Center.Y - tile.Center.Y) < HeightDifferenceTolerance);

    private bool Has(int x, int z) => x >= 0 && z >= 0 && x < GridSize.X && z < GridSize.Z;

    private int Cells(float from, float to) => (int)(MathF.Ceiling(to / SquareSize) - MathF.Floor(from / SquareSize)) + 1;

    private Bounds MeasureBounds()
    {
        var all = scene.Roots.SelectMany(root => root.GetAllInChildren<Collider>())
            .Aggregate(default(Bounds), (sum, collider) => sum.Encapsulate(collider.Bounds));
        if (App.Scenes.Find<NavigationSurface>(includeInactive: true) is { } surface)
        {
            // The surface may be flat. Its own height would then exclude shelves and other furniture above it.
            surface.SceneObject.SetActive(true);
            return new Bounds(surface.Bounds.Center with { Y = all.Center.Y }, surface.Bounds.Size with { Y = all.Size.Y });
        }

        return new Bounds(Vector3.Round(all.Center), 2f * Vector3.Round(all.Extents, MidpointRounding.ToPositiveInfinity));
    }

    /// <summary>
    /// Finds the free spaces in one cell. A cast reports only the first face of each collider, so one cast from above finds the upper faces and one
    /// from below the undersides. If an object stands on another, the face from above is sorted first.
    /// </summary>
    private List<Segment1d> GapsAt(Vector3 center, int mask)
    {
        var (half, length) = (new Vector3(SquareSize / 2f), bounds.Size.Y + 2f * SquareSize);
        var hits = App.Physics.BoxCastAll(center with { Y = bounds.Max.Y + SquareSize }, half, -Vector3.UnitY, length, mask)
            .Concat(App.Physics.BoxCastAll(center with { Y = bounds.Min.Y - SquareSize }, half, Vector3.UnitY, length, mask))
            .OrderBy(hit => MathF.Round(hit.Point.Y, 3))
            .ToList();

        var gaps = hits.Zip(hits.Skip(1))
            .Where(pair => IsFloor(pair.First) && !IsFloor(pair.Second))
            .Select(pair => new Segment1d(pair.First.Point.Y, pair.Second.Point.Y))
            .Where(gap => gap.Length > LowestGap)
            .ToList();
        if (hits is [.., var highest] && IsFloor(highest))
            gaps.Add(new Segment1d(highest.Point.Y, OpenSky));
        return gaps;
    }

    private void ConnectTiles()
    {
        for (var x = 0; x < GridSize.X - 1; x++)
        {
            for (var z = 0; z < GridSize.Z - 1; z++)
            {
                foreach (var tile in tiles[x, z])
                {
                    tile.NextX = LevelWith(tile, tiles[x + 1, z]);
                    tile.NextZ = LevelWith(tile, tiles[x, z + 1]);
                    tile.NextX?.PrevX = tile;
                    tile.NextZ?.PrevZ = tile;
                }
            }
        }
    }
}

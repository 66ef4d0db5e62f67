using System.Numerics;

namespace Engine.Navigation;

/// <summary>Ground divided into small square cells, each either blocked or walkable at some height.</summary>
internal sealed class WalkGrid
{
    public const float CellSize = 0.25f;
    public const float HighestStep = 0.4f;

    /// <summary>Keeps points this far inside their cell, so that rounding does not move them to a neighbour.</summary>
    private const float Inset = 0.005f;

    private const int Closed = 0;

    private readonly Vector2 origin;
    private readonly float[] heights;
    private readonly int[] islands;

    /// <param name="groundAt">Returns the height of the ground at a point of x and z, or null if nobody can stand there.</param>
    public WalkGrid(Rect area, Func<Vector2, float?> groundAt)
    {
        origin = area.Min;
        Columns = (int)MathF.Ceiling(area.Width / CellSize);
        Rows = (int)MathF.Ceiling(area.Height / CellSize);
        heights = new float[Columns * Rows];
        islands = new int[heights.Length];
        for (var cell = 0; cell < heights.Length; cell++)
            heights[cell] = groundAt(Middle(cell)) ?? float.NaN;

        var island = Closed;
        for (var cell = 0; cell < heights.Length; cell++)
        {
            if (islands[cell] == Closed && !float.IsNaN(heights[cell]))
                Flood(cell, ++island);
        }
    }

    public int Columns { get; }

    public int Rows { get; }

    /// <summary>The number of the connected area that a cell belongs to. One can walk between all cells with the same number.</summary>
    public int IslandOf(int cell) => islands[cell];

    public Vector3 PointOf(int cell) => Lift(Middle(cell), cell);

    /// <summary>The walkable cell below a point, or -1.</summary>
    public int CellAt(Vector3 point)
    {
        var place = (new Vector2(point.X, point.Z) - origin) / CellSize;
        if (!(place.X >= 0f && place.Y >= 0f && place.X < Columns && place.Y < Rows))
            return -1;

        var cell = (int)place.Y * Columns + (int)place.X;
        return islands[cell] == Closed ? -1 : cell;
    }

    /// <summary>The neighbouring cell in a direction; -1 if the step is too high, leaves the ground or cuts a corner.</summary>
    public int Neighbour(int cell, int across, int along)
    {
        var (column, row) = (cell % Columns + across, cell / Columns + along);
        if (column < 0 || row < 0 || column >= Columns || row >= Rows)
            return -1;

        var next = row * Columns + column;
        if (!(MathF.Abs(heights[next] - heights[cell]) <= HighestStep))
            return -1;

        return across != 0 && along != 0 && (Neighbour(cell, across, 0) < 0 || Neighbour(cell, 0, along) < 0) ? -1 : next;
    }

    /// <summary>The nearest place to stand, in any connected area or only in the given one.</summary>
    public Vector3? Nearest(Vector3 point, int? island = null)
    {
        var flat = new Vector2(point.X, point.Z);
        var below = CellAt(point);
        if (below >= 0 && (island is null || islands[below] == island))
            return Lift(flat, below);

        Vector3? nearest = null;
        var least = float.PositiveInfinity;
        var reach = new Vector2(CellSize / 2f - Inset);
        for (var cell = 0; cell < islands.Length; cell++)
        {
            if (islands[cell] == Closed || (island is not null && islands[cell] != island))
                continue;

            var middle = Middle(cell);
            var candidate = Lift(Vector2.Clamp(flat, middle - reach, middle + reach), cell);
            var distance = Vector3.DistanceSquared(candidate, point);
            if (distance < least)
                (nearest, least) = (candidate, distance);
        }

        return nearest;
    }

    /// <summary>Whether one can walk in a straight line between two places. Checks every cell on the line.</summary>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var (cell, last) = (CellAt(from), CellAt(to));
        var way = new Vector2(to.X - from.X, to.Z - from.Z);
        var (across, along) = (MathF.Sign(way.X), MathF.Sign(way.Y));
        while (cell >= 0 && cell != last)
        {
            var exit = Middle(cell) + new Vector2(across, along) * (CellSize / 2f);
            var untilColumn = cell % Columns == last % Columns ? float.PositiveInfinity : (exit.X - from.X) / way.X;
            var untilRow = cell / Columns == last / Columns ? float.PositiveInfinity : (exit.Y - from.Z) / way.Y;
            cell = untilColumn < untilRow ? Neighbour(cell, across, 0) : Neighbour(cell, 0, along);
        }

        return cell >= 0;
    }

    private Vector2 Middle(int cell) => origin + new Vector2(cell % Columns + 0.5f, cell / Columns + 0.5f) * CellSize;

    private Vector3 Lift(Vector2 flat, int cell) => new(flat.X, heights[cell], flat.Y);

    private void Flood(int first, int island)
    {
        var open = new Stack<int>([first]);
        islands[first] = island;
        while (open.TryPop(out var cell))
        {
            foreach (var next in (ReadOnlySpan<int>)[Neighbour(cell, 1, 0), Neighbour(cell, -1, 0), Neighbour(cell, 0, 1), Neighbour(cell, 0, -1)])
            {
                if (next < 0 || islands[next] != Closed)
                    continue;

                islands[next] = island;
                open.Push(next);
            }
        }
    }
}

/*
 * Runs an A* search over the cells of a WalkGrid and then drops the cells that a straight walk can
 * skip. Corners is the entry: it returns early when the line is clear, otherwise Search fills
 * cameFrom, Corners follows it back from the end, and PullTight shortens the result. The arrays
 * and the queue are reused from call to call, so one instance can serve only one search at a time.
 */
using System.Numerics;

namespace Engine.Navigation;

/// <summary>Finds the shortest chain of grid cells between two connected places and straightens it.</summary>
internal sealed class PathFinder(WalkGrid grid)
{
    private readonly float[] costs = new float[grid.Columns * grid.Rows];
    private readonly int[] cameFrom = new int[grid.Columns * grid.Rows];
    private readonly bool[] isSettled = new bool[grid.Columns * grid.Rows];
    private readonly PriorityQueue<int, float> open = new();

    /// <summary>The start, the turning points and the end of the path.</summary>
    public List<Vector3> Corners(Vector3 from, Vector3 to)
    {
        if (grid.IsClear(from, to))
            return [from, to];

        // Both points must lie on walkable cells of the same island. CellAt gives -1 elsewhere,
        // and cameFrom is not cleared between searches, so its entries mean something only for
        // cells that this search has reached.
        var (first, last) = (grid.CellAt(from), grid.CellAt(to));
        Search(first, last);
        List<Vector3> chain = [to];
        for (var cell = last; cell != first; cell = cameFrom[cell])
            chain.Add(grid.PointOf(cell));
        chain.AddRange(grid.PointOf(first), from);
        chain.Reverse();
        return PullTight(chain);
    }

    private void Search(int first, int last)
    {
        Array.Fill(costs, float.PositiveInfinity);
        Array.Clear(isSettled);
        open.Clear();
        costs[first] = 0f;
        open.Enqueue(first, 0f);
        var goal = grid.PointOf(last);
        while (open.TryDequeue(out var cell, out _) && cell != last)
        {
            // A cell is queued again whenever a cheaper way to it turns up, so later, costlier
            // entries for a settled cell are dropped here.
            if (isSettled[cell])
                continue;

            isSettled[cell] = true;
            var here = grid.PointOf(cell);
            // Steps 0 to 8 cover the 3 by 3 block around the cell: step 5 gives across 1, along 0.
            // Step 4 is the cell itself, which is already settled and thus skipped.
            for (var step = 0; step < 9; step++)
            {
                var next = grid.Neighbour(cell, step % 3 - 1, step / 3 - 1);
                if (next < 0 || isSettled[next])
                    continue;

                var there = grid.PointOf(next);
                var cost = costs[cell] + Vector3.Distance(here, there);
                if (cost >= costs[next])
                    continue;

                (costs[next], cameFrom[next]) = (cost, cell);
                // The straight distance to the goal never exceeds the remaining way, so the first
                // time the last cell is dequeued its cost is the lowest.
                open.Enqueue(next, cost + Vector3.Distance(there, goal));
            }
        }
    }

    private List<Vector3> PullTight(List<Vector3> chain)
    {
        List<Vector3> corners = [chain[0]];
        for (var anchor = 0; anchor < chain.Count - 1;)
        {
            var farthest = chain.Count - 1;
            // Tries the farthest point first and moves back. The next point in the chain is
            // accepted unchecked, so the anchor advances in every round and the loop ends.
            while (farthest > anchor + 1 && !grid.IsClear(chain[anchor], chain[farthest]))
                farthest--;
            corners.Add(chain[anchor = farthest]);
        }

        return corners;
    }
}

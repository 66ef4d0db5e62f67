using System.Numerics;
using Engine;

namespace ContentPacker.Rooms;

/// <summary>
/// The squares of a room's ground. The last row and column are repeated until they are out of sight; nobody can walk on those repetitions.
/// </summary>
internal sealed class RoomMap
{
    private const int Beyond = 20;
    private const char Nothing = ' ';

    private readonly List<string> rows = [];
    private readonly Dictionary<char, RoomDrawing> grounds = [];
    private readonly string closed;

    public RoomMap(SourceValue room, RoomSources floors)
    {
        foreach (var (sign, ground) in room.Need("ground").Entries)
            grounds[sign is [not Nothing and var letter] ? letter : throw ground.Slip("A ground has one character as its sign.")] = floors.NamedBy(ground);

        foreach (var row in room.Need("map").Items)
        {
            if (row.Text.Length == 0 || (rows.Count > 0 && row.Text.Length != rows[0].Length))
                throw row.Slip("All rows are as long as the first, and none is empty.");
            rows.Add(SignsOf(row));
        }

        if (rows.Count == 0)
            throw room.Need("map").Slip("The map needs a row.");

        closed = room["closed"] is { } signs ? SignsOf(signs) : "";
        var size = new Vector2(rows[0].Length, rows.Count);
        Area = new Rect(-size / 2f, size);
    }

    /// <summary>The room's own ground in x and z, without the repetitions around it.</summary>
    public Rect Area { get; }

    private int Columns => rows[0].Length + Beyond;

    private int Rows => rows.Count + Beyond;

    /// <summary>Merges neighbouring squares of the same kind into rectangles.</summary>
    public IEnumerable<(Rect Area, RoomDrawing Ground, bool IsOpen)> Pieces()
    {
        var isTaken = new bool[Columns, Rows];
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                if (isTaken[column, row] || SquareAt(column, row) is not ({ } ground, var isOpen) square)
                    continue;

                var (right, bottom) = (column + 1, row + 1);
                while (Fits(right, row))
                    right++;
                while (Enumerable.Range(column, right - column).All(x => Fits(x, bottom)))
                    bottom++;
                for (var i = 0; i < (right - column) * (bottom - row); i++)
                    isTaken[column + i % (right - column), row + i / (right - column)] = true;
                yield return (new Rect(CornerOf(column, bottom), new Vector2(right - column, bottom - row)), ground, isOpen);

                bool Fits(int x, int y) => SquareAt(x, y) == square && !isTaken[x, y];
            }
        }
    }

    /// <summary>
    /// The straight lines where two grounds meet, the first ground behind the second. Each runs from its start towards +x, or
    /// towards -z if the second ground lies at higher x.
    /// </summary>
    public IEnumerable<(Vector2 Start, int Length)> Borders(RoomDrawing behind, RoomDrawing inFront, bool isAlongZ)
    {
        for (var line = 1; line < Math.Max(Columns, Rows); line++)
        {
            for (int along = 0, length = 0; along <= Math.Max(Columns, Rows); along++)
            {
                if (GroundAt(along, line - 1) == behind && GroundAt(along, line) == inFront)
                {
                    length++;
                }
                else if (length > 0)
                {
                    yield return (isAlongZ ? CornerOf(line, along - length) : CornerOf(along - length, line), length);
                    length = 0;
                }
            }
        }

        RoomDrawing? GroundAt(int along, int across) => (isAlongZ ? SquareAt(across, along) : SquareAt(along, across)).Ground;
    }

    /// <summary>The corners at which one ground juts out into another, each with its outward direction as signs of x and z.</summary>
    public IEnumerable<(Vector2 At, Vector2 Outwards)> Corners(RoomDrawing inner, RoomDrawing outer)
    {
        return
            from row in Enumerable.Range(1, Rows - 1)
            from column in Enumerable.Range(1, Columns - 1)
            let around = (RoomDrawing?[])[Ground(column - 1, row - 1), Ground(column, row - 1), Ground(column - 1, row), Ground(column, row)]
            where around.Count(ground => ground == inner) == 1 && around.Count(ground => ground == outer) == 3
            let inside = Array.IndexOf(around, inner)
            select (CornerOf(column, row), new Vector2(inside % 2 == 0 ? 1f : -1f, inside < 2 ? -1f : 1f));

        RoomDrawing? Ground(int column, int row) => SquareAt(column, row).Ground;
    }

    private string SignsOf(SourceValue signs) =>
        signs.Text.FirstOrDefault(sign => sign != Nothing && !grounds.ContainsKey(sign)) is not '\0' and var unknown
            ? throw signs.Slip($"\"ground\" does not say what \"{unknown}\" is.")
            : signs.Text;

    private Vector2 CornerOf(int column, int row) => new(Area.XMin + column, Area.YMax - row);

    private (RoomDrawing? Ground, bool IsOpen) SquareAt(int column, int row)
    {
        if (column >= Columns || row >= Rows)
            return default;

        var sign = rows[Math.Min(row, rows.Count - 1)][Math.Min(column, rows[0].Length - 1)];
        return (grounds.GetValueOrDefault(sign), row < rows.Count && column < rows[0].Length && !closed.Contains(sign));
    }
}

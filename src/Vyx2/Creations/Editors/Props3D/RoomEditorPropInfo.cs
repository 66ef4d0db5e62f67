using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>The squares of the floor that a piece of furniture covers.</summary>
public sealed class RoomEditorPropInfo(RoomProp prop)
{
    public RoomProp Prop { get; } = prop;

    /// <summary>Number of covered squares along x and along z.</summary>
    public IntVector2 TileSize { get; private set; }

    /// <summary>Vector from the middle of the underside to the prop's position.</summary>
    public Vector3 StickPointOffset { get; private set; }

    /// <summary>The covered square with the lowest x and z.</summary>
    public TileModel? Tile
    {
        get;
        set => (field, TileBeforeFlip) = (value, null);
    }

    /// <summary>Where the prop stood before it was mirrored; null if it has been moved since.</summary>
    public TileModel? TileBeforeFlip { get; set; }

    public Bounds Bounds { get; private set; }

    /// <summary>All covered squares.</summary>
    public IEnumerable<TileModel> Tiles
    {
        get
        {
            var column = Tile;
            for (var x = 0; x < TileSize.X && column is not null; x++, column = column.NextX)
            {
                var tile = column;
                for (var z = 0; z < TileSize.Y && tile is not null; z++, tile = tile.NextZ)
                    yield return tile;
            }
        }
    }

    public Vector3 GetStickPoint() => Prop.Transform.Position - StickPointOffset;

    public void Measure(float tileSize)
    {
        Bounds = Prop.GetBounds();
        TileSize = new IntVector2((int)MathF.Ceiling(Bounds.Size.X / tileSize), (int)MathF.Ceiling(Bounds.Size.Z / tileSize));
        StickPointOffset = Prop.Transform.Position - (Bounds.Center with { Y = Bounds.Min.Y });
    }

    public void SetOccupied(bool occupied)
    {
        foreach (var tile in Tiles)
            tile.Occupied = occupied;
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Rooms;

/// <summary>Finds places in a grid where a piece of furniture fits.</summary>
public sealed class SpaceFinder(SpaceGrid grid)
{
    public static bool TileUsable([NotNullWhen(true)] TileModel? tile, float objectHeight) => tile is { Occupied: false } && objectHeight <= tile.Height;

    /// <summary>Returns all tiles that the object can cover, and sets <see cref="TileModel.Type"/> of every tile.</summary>
    public List<TileModel> FindAllAvailableTiles(int objectTileSizeX, int objectTileSizeZ, float objectHeight)
    {
        foreach (var tile in grid.AllTiles)
            tile.Type = ConnectedTileType.Unavailable;

        foreach (var corner in grid.AllTiles)
        {
            var block = BlockFrom(corner, Math.Max(1, objectTileSizeX), Math.Max(1, objectTileSizeZ));
            if (!block.All(tile => TileUsable(tile, objectHeight)))
                continue;

            corner.Type = ConnectedTileType.Placement;
            foreach (var tile in block)
            {
                if (tile is { Type: ConnectedTileType.Unavailable })
                    tile.Type = ConnectedTileType.Display;
            }
        }

        return [.. grid.AllTiles.Where(tile => tile.Type != ConnectedTileType.Unavailable)];
    }

    /// <summary>The tiles that the object would cover from this corner. Contains null for each tile beyond the edge of the floor.</summary>
    private static IEnumerable<TileModel?> BlockFrom(TileModel? column, int sizeX, int sizeZ)
    {
        for (var x = 0; x < sizeX; x++, column = column?.NextX)
        {
            var tile = column;
            for (var z = 0; z < sizeZ; z++, tile = tile?.NextZ)
                yield return tile;
        }
    }
}

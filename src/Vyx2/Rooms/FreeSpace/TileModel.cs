using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>A square of the grid on which objects can stand, linked to its neighbours at the same height.</summary>
public sealed class TileModel
{
    public TileModel? NextX { get; set; }

    public TileModel? NextZ { get; set; }

    public TileModel? PrevX { get; set; }

    public TileModel? PrevZ { get; set; }

    /// <summary>Height of the free space above the tile.</summary>
    public float Height { get; set; }

    public bool Occupied { get; set; }

    public ConnectedTileType Type { get; set; }

    public Vector3 Center { get; set; }
}
